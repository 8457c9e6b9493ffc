/*
 * Keeps the state of the curtain and draws it from two times, closedAt and openedAt. Close lets a
 * cloth fall with a sound, Shut brings up pictures instead, and both go through Fall. Open starts
 * the way out, and OnShow works out each frame from the time passed. While closed, the curtain
 * also shows how far the loading of the players has come.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Screens;

/// <summary>
/// Covers the match before a replay or a jump, and announces what has happened. It moves by the wall clock, since it often opens while the
/// game is held.
/// </summary>
public sealed partial class Curtain : Component, ICurtain
{
    /// <summary>
    /// Far enough back that a curtain which has never moved doesn't count as opening. With 0, it
    /// could be drawn in the first moments of the clock.
    /// </summary>
    const double LongAgo = -1000;

    // A longer wait is explained.
    const float PatienceSeconds = 1;

    ICurtainCaptions captions = null!;
    int timesClosed;
    bool showsPicture;
    /// <summary>
    /// The highest number awaited since the last fall, which stands for the whole in the progress
    /// shown.
    /// </summary>
    int mostAwaited;
    CurtainCaption? caption;
    EventType announced;
    double openedAt = LongAgo;
    double closedAt = LongAgo;

    public bool IsClosed { get; private set; }
    public bool IsCurtainDontOverrideEnabled { get; set; }
    /// <summary>
    /// Still true for a while after Open, until the cloth has had time to leave.
    /// </summary>
    public bool IsCurtainEventLive => IsClosed || Time.Wall - openedAt < TransitionTimes.CurtainOut;

    /// <summary>
    /// Only a closed curtain gets a new openedAt, so a repeated Open doesn't restart the movement.
    /// </summary>
    public void Open(EventType eventType = EventType.None)
    {
        if (IsClosed)
            openedAt = Time.Wall;
        IsClosed = IsCurtainDontOverrideEnabled = false;
        ApplySprite(eventType);
    }

    /// <summary>
    /// On a closed curtain, only the announcement changes: no second sound, no new start, and
    /// pictures stay pictures.
    /// </summary>
    public void Close(EventType eventType = EventType.None)
    {
        if (!IsClosed)
        {
            SFXManager.instance?.PlayCurtainSound();
            Fall(withPicture: false);
        }
        ApplySprite(eventType);
    }

    public void Shut(EventType eventType = EventType.None)
    {
        if (!IsClosed)
            Fall(withPicture: true);
        ApplySprite(eventType);
    }

    protected override void OnCreate()
    {
        captions = Require<ICurtainCaptions>();
    }

    protected override void OnShow(Ui ui)
    {
        if (!IsCurtainEventLive)
            return;
        float age = (float)(Time.Wall - closedAt);
        if (!showsPicture)
        {
            float gone = IsClosed ? 0 : Ease.Part((float)(Time.Wall - openedAt), 0, TransitionTimes.CurtainOut);
            CurtainCloth.Show(ui, announced, caption, age, gone);
        }
        else if (IsClosed)
        {
            // Each fall moves the starting picture on by one, and time does the rest. With 8
            // pictures, the third fall begins at index 3 and shows index 5 after two changes. The
            // list must not be empty, or the remainder fails.
            int shownBefore = (int)(age / CurtainPicture.SecondsEach);
            var picture = captions.Pictures[(timesClosed + shownBefore) % captions.Pictures.Count];
            CurtainPicture.Show(ui, picture, age % CurtainPicture.SecondsEach);
        }
        if (IsClosed)
            ExplainWait(ui, age);
    }

    void ExplainWait(Ui ui, float age)
    {
        int awaited = BodyLoader.Of(Host).Awaited;
        mostAwaited = Math.Max(mostAwaited, awaited);
        // If 8 were awaited at most and 6 still are, the progress is 0.25. An awaited number above
        // 0 also keeps the divisor above 0.
        if (age > PatienceSeconds && awaited > 0)
            CurtainPicture.ShowWait(ui, "The players are getting dressed", 1 - awaited / (float)mostAwaited);
    }

    /// <summary>
    /// Callers check IsClosed first, since a second fall would restart the age and the progress.
    /// </summary>
    void Fall(bool withPicture)
    {
        timesClosed++;
        mostAwaited = 0;
        closedAt = Time.Wall;
        IsClosed = true;
        showsPicture = withPicture;
    }

    /// <summary>
    /// CaptionFor is asked only for a six, a four or a wicket. Otherwise the caption becomes null,
    /// which also clears the last one.
    /// </summary>
    void ApplySprite(EventType eventType) =>
        (announced, caption) = (eventType, eventType is EventType.None or EventType.Review ? null : captions.CaptionFor(eventType));
}
