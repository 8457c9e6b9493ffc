using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where nobody speaks, and knows what would have been said.</summary>
sealed class NoCommentary : Component, ICommentator
{
    public List<Comment> Lines { get; } = [];

    public void Play(Comment comment) => Lines.Add(comment);

    public void Queue(params Comment[] comments) => Lines.AddRange(comments);
}
