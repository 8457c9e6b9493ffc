/*
 * Plays an edge check whose verdict the caller passes in, and calls back after a fixed time.
 * CheckShot notes the start, disables batting and ball and, if it can, builds a set of batsman and
 * camera. Each frame then places shot, sparks and camera by the time since the start, until the
 * timer strikes the set, enables play again and reports.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Umpiring.Reviews.Edges;

/// <summary>The third umpire looks and listens for an edge. The verdict is already known.</summary>
sealed class UltraEdgeCutScene : Component
{
    const float THIRDUMPIRE_CALLBACK_INVOKE_TIME = 13.5f;

    const string EdgeSound = "sounds/match/bat_edge";

    UltraEdgeBatsman? copy;
    EdgeCamera? camera;
    double began;
    bool isOut;
    bool wasSpiking;

    public bool IsShown { get; private set; }

    /// <summary>
    /// False throughout if there is no edge, so neither sound nor sparks come.
    /// </summary>
    public bool IsSpiking => IsShown && isOut && EdgeClip.IsPassingBat(AnimTime);

    float AnimTime => (float)(Time.Now - began);

    public void CheckShot(bool isOut, Batsman striker, string shot, Action callback)
    {
        this.isOut = isOut;
        IsShown = true;
        began = Time.Now;
        Require<FielderController>().CutSceneKeeperUltraEdge();
        ShowPlay(false);
        var (motions, actor) = (Motions.Of(Host), striker.Object.Require<Actor>());
        // Without a window or this motion there is no set, but the timer below still runs, so the
        // caller gets its callback.
        if (Host.HasWindow && motions.Has(shot))
            PrepareSet(new(Host.View, actor, Require<BallLook>().Prop, motions[shot], isOut), striker.IsLeftHand);
        After(THIRDUMPIRE_CALLBACK_INVOKE_TIME, () =>
        {
            StrikeSet();
            ShowPlay(true);
            callback();
        });
    }

    protected override void OnFrame()
    {
        // Only the frame in which a spike begins plays the sound. This stands before the check for
        // a copy, so it needs no set.
        if (IsSpiking && !wasSpiking)
            Host.Audio.Play(EdgeSound, SoundGroup.BatAndBall, Host.Preferences.Get(SFXManager.VolumeKey, 1f));
        wasSpiking = IsSpiking;
        if (copy == null)
            return;
        copy.Show(EdgeClip.ShotTimeAt(AnimTime));
        copy.Spark(IsSpiking);
        // PrepareSet assigns both fields, so a copy implies a camera.
        camera!.Film(AnimTime);
    }

    protected override void OnShow(Ui ui)
    {
        if (IsShown)
            EdgePanel.Show(ui, EdgeClip.ShotTimeAt(AnimTime), isOut && EdgeClip.HasPassedBat(AnimTime));
    }

    void PrepareSet(UltraEdgeBatsman batsman, bool isLeftHand)
    {
        copy = batsman;
        camera = new(copy, Require<FielderController>().Field.KeeperAtEdge.Position, isLeftHand ? -1 : 1, THIRDUMPIRE_CALLBACK_INVOKE_TIME);
        Require<IReviewCameras>().EnableReviewCamera(camera.Eye);
    }

    void StrikeSet()
    {
        copy?.Remove();
        copy = null;
        IsShown = false;
    }

    void ShowPlay(bool show)
    {
        Require<BattingController>().Enable(show);
        Require<Ball>().Enable(show);
    }
}
