/*
 * Keeps how a wicket's pieces moved and when its lights were lit, and draws both again for a given
 * time. Sample adds one key to the lights and one to each piece, so their lists stay equally long,
 * and an index found in the lights' keys also fits the keys of the pieces.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Records a wicket: each stump and bail, and the lights in the bails.</summary>
sealed class WicketRecorder(Stump wicket) : ObjectRecorder
{
    readonly StumpGlow glow = wicket.Object.Require<StumpGlow>();
    readonly RecordedKeys<bool> lights = new();
    readonly (WicketPiece Piece, RecordedKeys<Place> Keys)[] pieces =
    [
        .. wicket.Object.Children.Select(static child => (child.Require<WicketPiece>(), new RecordedKeys<Place>())),
    ];

    public override void Record()
    {
        lights.Clear();
        foreach (var (_, keys) in pieces)
            keys.Clear();
    }

    public override void Sample(float time)
    {
        lights.Add(time) = glow.IsLit;
        foreach (var (piece, keys) in pieces)
            keys.Add(time) = piece.Object.Place;
    }

    public override void PlayBack(float time)
    {
        // Without a sample there is no key to draw from.
        if (lights.IsEmpty)
            return;
        var (before, after, part) = lights.Find(time);
        foreach (var (piece, keys) in pieces)
        {
            var (from, to) = (keys[before], keys[after]);
            piece.Draw(new(Vector3.Lerp(from.Position, to.Position, part), Quaternion.Slerp(from.Rotation, to.Rotation, part)));
        }
        // Lights are on or off and can't be blended, so the earlier key holds until the next one.
        glow.Draw(lights[before]);
    }

    public override void StopPlayBack()
    {
        foreach (var (piece, _) in pieces)
            piece.Draw(piece.Object.Place);
        glow.Draw(glow.IsLit);
    }
}
