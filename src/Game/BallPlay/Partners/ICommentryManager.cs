namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The commentators.</summary>
interface ICommentryManager
{
    /// <summary>Says a line at once, and interrupts what is being said.</summary>
    void Play(Comment comment);

    /// <summary>Says these lines after what is being said.</summary>
    void Queue(params Comment[] comments);
}
