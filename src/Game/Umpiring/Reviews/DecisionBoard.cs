using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>The third umpire's board. It takes over the ground's big screens until the decision is known.</summary>
sealed class DecisionBoard : Component
{
    const float FOCUS_CALLBACK_INVOKE_TIME = 2;
    const float BeatsPerSecond = 8;

    readonly Dictionary<BoardLook, PictureData> pictures = [];
    readonly DRSCamera camera = new();

    // What the screens show otherwise, and what this board has last put there.
    PictureData? advert;
    PictureData? shown;
    double focusedAt;

    /// <summary>Null while the screens show the score.</summary>
    public BoardSign? Sign { get; set; }

    BoardLook Look => new(Sign ?? default, (int)(Time.Now * BeatsPerSecond) % BoardLook.Beats);

    /// <summary>Shows the board, says that a decision is pending, and calls back some seconds later.</summary>
    /// <param name="showWaiting">Shows the people who wait for the verdict.</param>
    /// <param name="pending">Called when the board says so.</param>
    public void Show(float seconds, Action showWaiting, Action callback, Action? pending = null)
    {
        Sign = BoardSign.Blank;
        Focus(showWaiting);
        After(FOCUS_CALLBACK_INVOKE_TIME, () =>
        {
            pending?.Invoke();
            Sign = BoardSign.DecisionPending;
            After(seconds, callback);
        });
    }

    /// <summary>Looks at the big screen, and then at the people who wait for the verdict.</summary>
    public void Focus(Action showWaiting)
    {
        focusedAt = Time.Now;
        if (Host.View.Ground is { } ground)
            camera.Find(ground);
        Require<IReviewCameras>().EnableReviewCamera(camera.Eye);
        showWaiting();
    }

    public void Hide()
    {
        Sign = null;
        if (shown != null && Host.View.BigScreen == shown)
            Host.View.BigScreen = advert;
        shown = null;
    }

    protected override void OnFrame()
    {
        if (Sign == null || !Host.HasWindow)
            return;
        camera.Focus((float)(Time.Now - focusedAt));
        if (Host.View.BigScreen != shown)
            advert = Host.View.BigScreen; // the score has changed meanwhile
        Host.View.BigScreen = shown = PictureOf(Look);
    }

    PictureData PictureOf(BoardLook look) =>
        pictures.TryGetValue(look, out var picture)
            ? picture
            : pictures[look] = ScoreScreen.Paint(canvas => look.Paint(canvas, ScoreScreen.Width, ScoreScreen.Height));
}
