using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where nobody speaks.</summary>
sealed class NoCommentary : Component, ICommentryManager
{
    public void Play(Comment comment) { }

    public void Queue(params Comment[] comments) { }
}
