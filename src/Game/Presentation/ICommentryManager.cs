namespace Zorvanta.Game.Presentation;

/// <summary>The commentators.</summary>
public interface ICommentryManager
{
    /// <summary>Interrupts whatever is being said.</summary>
    void Play(CommentryManager.Comment comment);

    /// <summary>Waits until the line before is finished.</summary>
    void Queue(params CommentryManager.Comment[] comments);

    /// <summary>Stands in where nobody speaks.</summary>
    sealed class Silent : ICommentryManager
    {
        public void Play(CommentryManager.Comment comment) { }

        public void Queue(params CommentryManager.Comment[] comments) { }
    }
}
