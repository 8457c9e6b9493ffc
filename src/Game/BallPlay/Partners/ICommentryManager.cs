namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The commentators.</summary>
interface ICommentryManager
{
    /// <summary>Interrupts whatever is being said.</summary>
    void Play(Comment comment);

    /// <summary>Waits until the line before is finished.</summary>
    void Queue(params Comment[] comments);
}
