/*
 * Holds the colours and angles of nine times of day and turns them into the Light that a ground is
 * drawn with. OfSky cuts a key out of the sky's name and looks it up in ByName; an unknown key
 * throws. For an overcast sky, the whole name after the last slash must be the key. GroundMaker
 * may alter a copy using "with", then paints the sky from it and reads its Light. The record's
 * text, which lists its public values, is part of the cached sky's key, so a changed number asks
 * for a new picture.
 */
using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The colours of the air at a time of day, in linear light, and where the sun stands.</summary>
sealed record Hour
{
    /// <summary>Where the strongest light comes from, as the turn of a lamp in degrees: x tips it down, and y turns it around.</summary>
    public required Vector2 Sun { get; init; }
    /// <summary>
    /// The colour of the key light, whatever lamp that is: "night" puts the floodlights here. It is
    /// an amount of light, not a share, so it may exceed 1, such as 3.0 by day.
    /// </summary>
    public required Vector3 SunColor { get; init; }

    /// <summary>The glow near the horizon: where it is, how high the sun stands there, and its colour.</summary>
    public required float GlowYaw { get; init; }
    /// <summary>
    /// In degrees. Over islands, MakeLight multiplies a height below 10 by 0.6, so 3 at dusk
    /// becomes 1.8. The light on people doesn't follow it that low, as Light raises it to 12 or
    /// more.
    /// </summary>
    public float GlowHeight { get; init; } = 6;
    /// <summary>
    /// Colours more than the sky: Horizon.Sea mixes it into the water below the glow, and Light
    /// uses it for the rim where LowSun is null.
    /// </summary>
    public required Vector3 Glow { get; init; }

    /// <summary>What the low sun throws on people from there, if that isn't as dim as the sky behind them must be.</summary>
    public Vector3? LowSun { get; init; }

    /// <summary>The sky opposite the glow: at the horizon, above it, and straight up.</summary>
    public required Vector3 Horizon { get; init; }
    /// <summary>
    /// Horizon.Sea makes its water from this and 55% of Horizon, so a change here also tints the
    /// sea.
    /// </summary>
    public required Vector3 Middle { get; init; }
    /// <summary>
    /// Darker than Middle in all three channels at each hour listed below.
    /// </summary>
    public required Vector3 Top { get; init; }

    /// <summary>
    /// Also falls on the snow of distant mountains, at 0.9 of its strength on the bright slopes.
    /// </summary>
    public required Vector3 CloudLight { get; init; }
    /// <summary>
    /// Half of this is the dark tone of the distant city's walls, before air is mixed in.
    /// </summary>
    public required Vector3 CloudShade { get; init; }

    /// <summary>How much of the sky clouds cover, how bright the stars are, and how far the floodlights are on: each from 0 to 1.</summary>
    public float Clouds { get; init; } = 0.45f;
    /// <summary>
    /// Zero unless set: "dusk" has 0.3, "blue" 0.7 and "night" 1.
    /// </summary>
    public float Stars { get; init; }
    /// <summary>
    /// Anything above zero also lights windows in the distant city. The hours below use either 0 or
    /// 1.
    /// </summary>
    public float Floodlights { get; init; }

    /// <summary>Light on the field from the sky, and the colour to which distance fades.</summary>
    public required Vector3 SkyLight { get; init; }
    /// <summary>
    /// Passed on as the fog's colour, and mixed into the painted hills, towers and islands as well.
    /// The built stands and the painted distance therefore fade towards one colour.
    /// </summary>
    public required Vector3 Air { get; init; }
    /// <summary>
    /// Becomes the Light's Fog. It runs from 1.3 on a clear day to 3.4 under a day's overcast.
    /// </summary>
    public float Haze { get; init; } = 1.6f;

    /// <summary>Light that the ground sends up, in its own colour.</summary>
    public Vector3 GroundLight { get; init; } = new(0.14f, 0.17f, 0.10f);

    /// <summary>Light from the side opposite the key. Null means that of the sky.</summary>
    public Vector3? Fill { get; init; }

    /// <summary>Light from behind that draws an edge around people.</summary>
    public Vector3 Edge { get; init; }

    /// <summary>What the floodlights leave for the stands, and how much the air veils those.</summary>
    public Vector3 Lamps { get; init; }
    /// <summary>
    /// Goes into the Light unchanged. Hours that leave it out get no veil; those below range from
    /// 0.16 to 0.40.
    /// </summary>
    public float StandAir { get; init; }

    /// <summary>
    /// Used twice, for painting the sky and in the Light over the field, so that one number governs
    /// both.
    /// </summary>
    public float Exposure { get; init; } = 0.5f;

    /// <summary>The hour of a sky, which is named after a place and a time, such as "skyboxes/dusk/g1_dusk".</summary>
    public static Hour OfSky(string sky) =>
        ByName[
            sky.EndsWith("_overcast", StringComparison.Ordinal)
                ? sky[(sky.LastIndexOf('/') + 1)..]
                : sky[(sky.LastIndexOfAny(['_', '/']) + 1)..]
        ];

    /// <summary>
    /// Worked out anew at each read, not stored. MakeLight relies on this: after it has changed
    /// GlowYaw and GlowHeight in a copy, the rim light follows the moved sun.
    /// </summary>
    public Light Light
    {
        get
        {
            // Yaw 0 points along +Z and 90 degrees along +X, as the sine goes to X and the cosine
            // to Z in Rim.
            float yaw = GlowYaw * MathF.PI / 180;
            // Keeps the rim light at least 12 degrees up, or a glow of height 0 would shine level
            // with the field. At night the Y of Rim is thus sin 12° = 0.21, while by day the 47
            // degrees stay.
            float height = Math.Max(GlowHeight, 12) * MathF.PI / 180;
            // The sum after ?? belongs wholly to the fallback, so a Fill that is given gets no
            // warm light added. Among the hours below just "day_overcast" leaves it null: its red
            // is 0.80 * 0.9 + 0.25 = 0.97. The rim takes LowSun before Glow, and the factor 1.3
            // applies to either.
            return new Light
            {
                Key = TowardsLamp(Sun),
                KeyColor = SunColor,
                Rim = new(MathF.Sin(yaw) * MathF.Cos(height), MathF.Sin(height), MathF.Cos(yaw) * MathF.Cos(height)),
                RimColor = (LowSun ?? Glow) * 1.3f,
                SkyColor = SkyLight,
                GroundColor = GroundLight,
                FillColor = Fill ?? SkyLight * 0.9f + new Vector3(0.25f, 0.22f, 0.16f),
                EdgeColor = Edge,
                LampColor = Lamps,
                StandAir = StandAir,
                FogColor = Air,
                Fog = Haze,
                Exposure = Exposure,
                Floodlights = Floodlights,
            };
        }
    }

    /// <summary>
    /// Gives the unit vector from the field to the lamp, the reverse of the way it shines. The
    /// day's turn of (133, 108) gives about (0.65, 0.73, -0.21), which is yaw 108 at 47 degrees up
    /// and so agrees with that hour's GlowYaw and GlowHeight.
    /// </summary>
    static Vector3 TowardsLamp(Vector2 turn)
    {
        // A tip between 0 and 180 degrees keeps the lamp above the field. Past 90 the cosine turns
        // negative, so the light comes from the yaw itself instead of from the side opposite.
        var (down, level) = MathF.SinCos(turn.X * MathF.PI / 180);
        var (x, z) = MathF.SinCos(turn.Y * MathF.PI / 180);
        // The evening's turn of (39, 137) stays below 90, so the minus signs carry it to the far
        // side: 137 - 180 = -43, the yaw of its glow.
        return new Vector3(-x * level, down, -z * level);
    }

    /// <summary>
    /// Must stay above ByName. Static fields are set in the order of the text, and the two night
    /// skies read this while the dictionary is built; further down, it would still be zero and
    /// their key light black.
    /// </summary>
    static readonly Vector3 floodlight = new(2.05f, 2.02f, 1.98f);

    /// <summary>By the folders in which the game looks for its skies.</summary>
    public static readonly IReadOnlyDictionary<string, Hour> ByName = new Dictionary<string, Hour>
    {
        ["day"] = new()
        {
            Sun = new(133, 108),
            SunColor = new(3.0f, 2.66f, 2.15f),
            GlowYaw = 108,
            GlowHeight = 47,
            Glow = new(1.0f, 0.98f, 0.92f),
            Horizon = new(0.50f, 0.66f, 0.84f),
            Middle = new(0.20f, 0.40f, 0.74f),
            Top = new(0.07f, 0.19f, 0.50f),
            CloudLight = new(0.95f, 0.95f, 0.95f),
            CloudShade = new(0.48f, 0.55f, 0.66f),
            Clouds = 0.46f,
            SkyLight = new(0.44f, 0.58f, 0.86f),
            Fill = new(1.15f, 1.08f, 1.04f),
            StandAir = 0.19f,
            Edge = new(0.95f, 0.90f, 0.80f),
            Air = new(0.55f, 0.66f, 0.80f),
            Haze = 1.3f,
            Exposure = 0.5f,
        },
        ["afternoon"] = new()
        {
            Sun = new(104, 108),
            SunColor = new(2.75f, 2.60f, 2.32f),
            GlowYaw = 108,
            GlowHeight = 60,
            Glow = new(1.0f, 0.98f, 0.90f),
            Horizon = new(0.62f, 0.70f, 0.76f),
            Middle = new(0.26f, 0.46f, 0.72f),
            Top = new(0.09f, 0.23f, 0.50f),
            CloudLight = new(0.96f, 0.95f, 0.92f),
            CloudShade = new(0.55f, 0.59f, 0.66f),
            Clouds = 0.36f,
            SkyLight = new(0.48f, 0.58f, 0.80f),
            Fill = new(1.15f, 1.08f, 1.04f),
            StandAir = 0.19f,
            Edge = new(0.95f, 0.90f, 0.80f),
            Air = new(0.62f, 0.68f, 0.74f),
            Haze = 1.7f,
            Exposure = 0.5f,
        },
        ["evening"] = new()
        {
            Sun = new(39, 137),
            SunColor = new(2.90f, 1.95f, 1.05f),
            GlowYaw = -43,
            GlowHeight = 16,
            Glow = new(0.85f, 0.42f, 0.16f),
            LowSun = new(1.45f, 0.86f, 0.36f),
            Horizon = new(0.24f, 0.30f, 0.44f),
            Middle = new(0.11f, 0.23f, 0.50f),
            Top = new(0.06f, 0.14f, 0.38f),
            CloudLight = new(0.95f, 0.58f, 0.36f),
            CloudShade = new(0.22f, 0.22f, 0.34f),
            Clouds = 0.42f,
            SkyLight = new(0.38f, 0.43f, 0.68f),
            Fill = new(0.98f, 0.90f, 0.92f),
            StandAir = 0.16f,
            Edge = new(0.55f, 0.50f, 0.48f),
            Air = new(0.56f, 0.42f, 0.36f),
            Haze = 1.6f,
            Exposure = 0.46f,
        },
        ["dusk"] = new()
        {
            Sun = new(40, -144),
            SunColor = new(3.0f, 1.95f, 1.05f),
            GlowYaw = 38,
            GlowHeight = 3,
            Glow = new(0.95f, 0.40f, 0.10f),
            LowSun = new(1.80f, 0.74f, 0.20f),
            Horizon = new(0.075f, 0.105f, 0.240f),
            Middle = new(0.030f, 0.090f, 0.250f),
            Top = new(0.008f, 0.034f, 0.120f),
            CloudLight = new(1.35f, 0.50f, 0.20f),
            CloudShade = new(0.045f, 0.070f, 0.140f),
            Clouds = 0.57f,
            Stars = 0.3f,
            SkyLight = new(0.25f, 0.36f, 0.62f),
            GroundLight = new(0.13f, 0.15f, 0.12f),
            Fill = new(1.62f, 1.48f, 1.44f),
            Edge = new(2.7f, 2.1f, 1.6f),
            Lamps = new(1.60f, 1.44f, 1.44f),
            StandAir = 0.30f,
            Air = new(0.120f, 0.165f, 0.285f),
            Haze = 1.5f,
            Floodlights = 1,
        },
        ["amber"] = new()
        {
            Sun = new(36, -140),
            SunColor = new(2.75f, 1.95f, 1.15f),
            GlowYaw = 30,
            GlowHeight = 5,
            Glow = new(0.98f, 0.46f, 0.10f),
            LowSun = new(1.55f, 0.74f, 0.20f),
            Horizon = new(0.100f, 0.110f, 0.220f),
            Middle = new(0.035f, 0.105f, 0.270f),
            Top = new(0.012f, 0.056f, 0.170f),
            CloudLight = new(1.35f, 0.60f, 0.22f),
            CloudShade = new(0.070f, 0.100f, 0.170f),
            Clouds = 0.42f,
            SkyLight = new(0.36f, 0.37f, 0.52f),
            GroundLight = new(0.15f, 0.15f, 0.10f),
            Fill = new(1.46f, 1.34f, 1.28f),
            Edge = new(2.7f, 2.15f, 1.6f),
            Lamps = new(1.72f, 1.42f, 1.30f),
            StandAir = 0.28f,
            Air = new(0.150f, 0.165f, 0.250f),
            Haze = 1.5f,
            Floodlights = 1,
        },
        ["blue"] = new()
        {
            Sun = new(44, -146),
            SunColor = new(2.20f, 2.00f, 1.80f),
            GlowYaw = 48,
            GlowHeight = 2,
            Glow = new(0.62f, 0.27f, 0.14f),
            LowSun = new(1.55f, 0.68f, 0.22f),
            Horizon = new(0.085f, 0.170f, 0.300f),
            Middle = new(0.016f, 0.072f, 0.190f),
            Top = new(0.006f, 0.020f, 0.085f),
            CloudLight = new(1.05f, 0.42f, 0.25f),
            CloudShade = new(0.022f, 0.042f, 0.100f),
            Clouds = 0.40f,
            Stars = 0.7f,
            SkyLight = new(0.25f, 0.33f, 0.60f),
            GroundLight = new(0.12f, 0.15f, 0.12f),
            Fill = new(1.26f, 1.30f, 1.46f),
            Edge = new(2.5f, 2.2f, 1.9f),
            Lamps = new(1.56f, 1.50f, 1.66f),
            StandAir = 0.30f,
            Air = new(0.110f, 0.125f, 0.220f),
            Haze = 1.6f,
            Floodlights = 1,
        },
        ["night"] = new()
        {
            Sun = new(52, 38),
            SunColor = floodlight,
            GlowYaw = 38,
            GlowHeight = 0,
            Glow = new(0.13f, 0.12f, 0.17f),
            Horizon = new(0.040f, 0.072f, 0.185f),
            Middle = new(0.013f, 0.028f, 0.092f),
            Top = new(0.004f, 0.008f, 0.034f),
            CloudLight = new(0.06f, 0.062f, 0.10f),
            CloudShade = new(0.012f, 0.016f, 0.034f),
            Clouds = 0.35f,
            Stars = 1,
            SkyLight = new(0.20f, 0.27f, 0.46f),
            GroundLight = new(0.12f, 0.15f, 0.11f),
            Fill = new(1.20f, 1.20f, 1.30f),
            Edge = new(2.1f, 2.3f, 2.6f),
            Lamps = new(1.50f, 1.50f, 1.68f),
            StandAir = 0.30f,
            Air = new(0.050f, 0.078f, 0.165f),
            Haze = 1.9f,
            Floodlights = 1,
        },
        ["day_overcast"] = new()
        {
            Sun = new(133, 108),
            SunColor = new(1.05f, 1.08f, 1.10f),
            GlowYaw = 108,
            GlowHeight = 40,
            Glow = new(0.62f, 0.64f, 0.66f),
            Horizon = new(0.50f, 0.53f, 0.56f),
            Middle = new(0.36f, 0.39f, 0.43f),
            Top = new(0.25f, 0.28f, 0.32f),
            CloudLight = new(0.58f, 0.60f, 0.62f),
            CloudShade = new(0.20f, 0.225f, 0.26f),
            Clouds = 0.92f,
            SkyLight = new(0.80f, 0.86f, 0.94f),
            StandAir = 0.16f,
            Edge = new(0.50f, 0.54f, 0.60f),
            Air = new(0.46f, 0.49f, 0.53f),
            Haze = 3.4f,
            Exposure = 0.46f,
        },
        ["night_overcast"] = new()
        {
            Sun = new(52, 38),
            SunColor = floodlight * 0.9f,
            GlowYaw = 38,
            GlowHeight = 0,
            Glow = new(0.12f, 0.09f, 0.08f),
            Horizon = new(0.050f, 0.050f, 0.066f),
            Middle = new(0.026f, 0.028f, 0.042f),
            Top = new(0.014f, 0.016f, 0.026f),
            CloudLight = new(0.095f, 0.088f, 0.095f),
            CloudShade = new(0.018f, 0.020f, 0.030f),
            Clouds = 0.92f,
            SkyLight = new(0.26f, 0.30f, 0.40f),
            Fill = new(0.42f, 0.48f, 0.62f),
            Edge = new(1.4f, 1.5f, 1.7f),
            Lamps = new(1.15f, 1.17f, 1.30f),
            StandAir = 0.40f,
            Air = new(0.070f, 0.074f, 0.095f),
            Haze = 3.2f,
            Floodlights = 1,
        },
    };
}
