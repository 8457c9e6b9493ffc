using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>The third umpire's board: it takes over the ground's big screens, and everybody waits for what it will say.</summary>
sealed class DecisionBoard : Component
{
    const float FOCUS_CALLBACK_INVOKE_TIME = 2;
    const float BeatsPerSecond = 8;

    readonly Dictionary<BoardLook, PictureData> pictures = [];
    readonly DRSCamera camera = new();

    // What the screens show otherwise, and what was last put there in its place.
    PictureData? advert;
    PictureData? shown;
    double focusedAt;

    /// <summary>None while the screens show the score.</summary>
    public BoardSign? Sign { get; set; }

    BoardLook Look => new(Sign ?? default, (int)(Time.Now * BeatsPerSecond) % BoardLook.Beats);

    /// <summary>
    /// Brings the board up, says that a decision is pending as soon as it is in focus, and calls back some seconds later.
    /// </summary>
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

    /// <summary>Looks at the screen and those who wait below it, or at the screen alone where nobody can be shown.</summary>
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
            advert = Host.View.BigScreen; // the score may change meanwhile
        Host.View.BigScreen = shown = PictureOf(Look);
    }

    PictureData PictureOf(BoardLook look) =>
        pictures.TryGetValue(look, out var picture)
            ? picture
            : pictures[look] = ScoreScreen.Paint(canvas => look.Paint(canvas, ScoreScreen.Width, ScoreScreen.Height));
}
