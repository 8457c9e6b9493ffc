/*
 * Declares the same two calls as ICommentator, though neither interface extends the other.
 */
namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The commentators.</summary>
interface ICommentryManager
{
    void Play(Comment comment);

    void Queue(params Comment[] comments);
}
