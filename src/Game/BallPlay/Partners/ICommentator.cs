/*
 * Takes one comment to play, or several to queue in a single call.
 */
namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The commentators.</summary>
interface ICommentator
{
    void Play(Comment comment);

    void Queue(params Comment[] comments);
}
