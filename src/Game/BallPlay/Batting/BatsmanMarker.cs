/*
 * Keeps one ring prop under the batsman whose object it sits on. `SetBatsmanMarker` swaps the prop
 * when the type changes, and `OnLateStep` then moves and shows or hides it; they share `ring`,
 * which is null while there is nothing to draw.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The ring on the grass around a batsman who runs: green or red.</summary>
sealed class BatsmanMarker : Component
{
    const float Radius = 7;
    const float AboveGround = 0.1f;

    BatsmanMarkerType shown = BatsmanMarkerType.NONE;
    Prop? ring;

    IReplayStatus Replays => field ??= Require<IReplayStatus>();

    public void SetBatsmanMarker(BatsmanMarkerType type)
    {
        if (type == shown)
            return;
        shown = type;
        if (ring != null)
            Host.View.Props.Remove(ring);
        ring = null;
        if (type == BatsmanMarkerType.NONE || !Host.HasWindow)
            return;
        // The band runs from 0.86 * 7 = 6.02 out to 7, so it is 0.98 wide.
        ring = new Prop(GroundMarks.Rings((0.86f * Radius, Radius, type == BatsmanMarkerType.GREEN ? Tone.Good : Tone.Danger)));
        Host.View.Props.Add(ring);
    }

    protected override void OnLateStep()
    {
        if (ring == null)
            return;
        ring.Visible = !Replays.IsReplayPlaying && !Object.Require<Actor>().IsUnseen;
        // Only X and Z follow the batsman: the fixed height keeps the ring on the grass whatever
        // his own Y is.
        ring.Place = Matrix4x4.CreateTranslation(Object.Position with { Y = AboveGround });
    }

    protected override void OnSwitchedOff() => ring?.Visible = false;
}
