/*
 * Makes the stump and the bail by turning a profile of radii and heights on the lathe, both
 * through one helper whose part calls the lathe for whichever level of detail is asked for.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies.Equipment;

/// <summary>A stump stands on its origin. A bail lies along x, with its middle at the origin.</summary>
static class Wicket
{
    /// <summary>
    /// Heights run from 0 at the ground to 0.711. The last radius of 0.0004 all but closes the top.
    /// </summary>
    public static readonly Part Stump = Turned(
        "stump",
        0.022f,
        [
            (0.0185f, 0),
            (0.019f, 0.10f),
            (0.019f, 0.249f),
            (0.019f, 0.251f),
            (0.019f, 0.419f),
            (0.019f, 0.421f),
            (0.019f, 0.599f),
            (0.019f, 0.601f),
            (0.019f, 0.700f),
            (0.0125f, 0.7105f),
            (0.0004f, 0.711f),
        ],
        p => p
    );

    /// <summary>
    /// The profile is centred on 0, and the lay takes height to x, so the end at height 0.055 lands
    /// at x = 0.055. Negating x makes this a turn and not a mirroring, which would flip the faces.
    /// </summary>
    public static readonly Part Bail = Turned(
        "bail",
        0.012f,
        [
            (0.0004f, -0.055f),
            (0.0052f, -0.0545f),
            (0.0055f, -0.036f),
            (0.0088f, -0.030f),
            (0.0070f, -0.010f),
            (0.0090f, 0.012f),
            (0.0070f, 0.026f),
            (0.0055f, 0.036f),
            (0.0052f, 0.0545f),
            (0.0004f, 0.055f),
        ],
        p => new Vector3(p.Y, -p.X, p.Z)
    );

    static Part Turned(string name, float reach, (float Radius, float Height)[] profile, Func<Vector3, Vector3> lay) =>
        new()
        {
            Name = name,
            Box = (new(-reach), new(reach)),
            Handmade = level =>
                Lathe.Turn(
                    profile,
                    level == 0 ? 20
                        : level == 1 ? 12
                        : 7,
                    lay
                ),
            Pull = Pull.Only(Bone.Prop),
            Gloss = _ => 0.5f,
            Shades = false,
        };
}
