using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Screens;

/// <summary>
/// Covers the match before a replay or a jump, and shouts what has happened. It moves by the wall clock, since it often opens on a
/// screen that holds the game.
/// </summary>
public sealed partial class Curtain : Component, ICurtain
{
    const double LongAgo = -1000;
    const float Lingers = 0.07f;

    ICurtainCaptions captions = null!;
    int timesClosed;
    CurtainCaption? caption;
    EventType sprite;
    double openedAt = LongAgo;
    double closedAt = LongAgo;

    public bool IsClosed { get; private set; }
    public bool IsCurtainDontOverrideEnabled { get; set; }
    public bool HasScene { get; set; }
    public bool IsSilent { get; set; }
    public bool IsCurtainEventLive => IsClosed || Time.Wall - openedAt < TransitionTimes.CurtainOut;

    public void Open(EventType eventType = EventType.None)
    {
        if (IsClosed)
            openedAt = Time.Wall;
        IsClosed = IsCurtainDontOverrideEnabled = false;
        ApplySprite(eventType);
    }

    public void Close(EventType eventType = EventType.None)
    {
        if (!IsClosed)
        {
            timesClosed++;
            SFXManager.instance?.PlayCurtainSound();
        }
        Shut(eventType);
    }

    public void Shut(EventType eventType = EventType.None)
    {
        if (!IsClosed)
            closedAt = Time.Wall;
        IsClosed = true;
        HasScene = IsSilent = false;
        ApplySprite(eventType);
    }

    protected override void OnCreate()
    {
        captions = Require<ICurtainCaptions>();
    }

    protected override void OnShow(Ui ui)
    {
        // A card goes with the picture of its scene, and a poster a moment later: with whatever the curtain opens.
        if (IsSilent || !IsClosed && (HasScene || Time.Wall - openedAt >= Lingers))
            return;
        float age = (float)(Time.Wall - closedAt);
        int posters = (int)(age / CurtainPicture.PosterSeconds);
        var backdrop = captions.Backdrops[(timesClosed + posters) % captions.Backdrops.Count];
        CurtainPicture.Show(ui, backdrop, sprite, caption, HasScene, age % CurtainPicture.PosterSeconds);
    }

    void ApplySprite(EventType eventType) =>
        (sprite, caption) = (eventType, eventType is EventType.None or EventType.Review ? null : captions.CaptionFor(eventType));
}
