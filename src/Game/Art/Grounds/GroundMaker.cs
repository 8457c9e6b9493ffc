using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>Makes the grounds and the light over them, by the names under which the game asks for them.</summary>
public static class GroundMaker
{
    static readonly Oval rope = new(58, 64.8f);

    static readonly Dictionary<string, (Action<Site> Build, Horizon.Kind Horizon)> sites = new()
    {
        ["a"] = (BowlGround.Build, Horizon.Kind.City),
    };

    static readonly Dictionary<string, TurfLook> turfs = new()
    {
        ["p1"] = new(Mowing.Stripes, new(0.050f, 0.105f, 0.020f), new(0.092f, 0.165f, 0.034f), new(0.165f, 0.165f, 0.062f)) { Words = "ZORVANTA" },
        ["p2"] = new(Mowing.Squares, new(0.052f, 0.100f, 0.022f), new(0.088f, 0.152f, 0.036f), new(0.170f, 0.160f, 0.066f)) { Wear = 0.5f },
        ["p3"] = new(Mowing.Rings, new(0.058f, 0.108f, 0.024f), new(0.096f, 0.160f, 0.040f), new(0.185f, 0.170f, 0.075f)) { Wear = 0.5f },
        ["school1"] = new(Mowing.Wild, new(0.075f, 0.110f, 0.030f), new(0.095f, 0.135f, 0.038f), new(0.230f, 0.175f, 0.090f)) { Wear = 1 },
        ["club1"] = new(Mowing.Lanes, new(0.060f, 0.106f, 0.025f), new(0.090f, 0.148f, 0.037f), new(0.180f, 0.165f, 0.070f)) { Wear = 0.7f },
        ["street1"] = new(Mowing.Street, new(0.085f, 0.083f, 0.085f), new(0.11f, 0.105f, 0.10f), new(0.235f, 0.165f, 0.105f)),
    };

    /// <summary>The models that exist.</summary>
    public static IEnumerable<string> Models => sites.Keys;

    /// <summary>
    /// Makes a ground. It takes a second or two and belongs on another core; progress goes from 0 to 1.
    /// </summary>
    /// <param name="model">The name behind "stadiums/".</param>
    /// <param name="grass">The pattern of the grass.</param>
    /// <param name="pitch">The pattern and the type of the pitch, such as "p1_green".</param>
    public static Ground Make(string model, string grass, string pitch, IProgress<float>? progress = null)
    {
        var turf = turfs[grass];
        int done = 0;
        void Done() => progress?.Report(Interlocked.Increment(ref done) / 7f);
        PictureData? field = null, soil = null, detail = null, paint = null, people = null;
        var site = new Site(rope);
        Parallel.Invoke(
            () => { field = TurfPainter.Paint(turf); Done(); },
            () => { soil = PitchPainter.Paint(PitchLook.ByName[pitch[(pitch.LastIndexOf('_') + 1)..]], turf, turf.Mowing == Mowing.Street); Done(); },
            () => { detail = DetailPainter.Paint(); Done(); },
            () => { paint = PaintSheet.Paint(); Done(); },
            () => { people = PeoplePainter.Paint(); Done(); },
            () => { sites[model].Build(site); Done(); });
        var ground = new Ground
        {
            Turf = new Turf(TurfMesh.Field(), TurfMesh.Strip(), field!, soil!, detail!),
            Scenery = site.Mason.Finished,
            Paint = paint!,
            Screens = site.Screens.Take(),
            Seats = site.Seats,
            People = people!,
            Towers = site.Towers,
        };
        Done();
        return ground;
    }

    /// <summary>The light over a ground at an hour: "day", "night", "day_overcast", "night_overcast", "afternoon", "evening" or "dusk".</summary>
    public static Light MakeLight(string model, string hour)
    {
        var air = Hour.ByName[hour];
        float yaw = air.GlowYaw * MathF.PI / 180, height = Math.Max(air.GlowHeight, 12) * MathF.PI / 180;
        return new Light
        {
            Key = -Along(air.Sun),
            KeyColor = air.SunColor,
            Rim = new(MathF.Sin(yaw) * MathF.Cos(height), MathF.Sin(height), MathF.Cos(yaw) * MathF.Cos(height)),
            RimColor = air.Glow * 1.3f,
            SkyColor = air.SkyLight,
            FillColor = air.SkyLight * 0.9f + new Vector3(0.25f, 0.22f, 0.16f),
            FogColor = air.Air,
            Fog = air.Haze,
            Exposure = air.Exposure,
            Floodlights = air.Floodlights,
            Sky = SkyPainter.Paint(air, new Horizon(sites[model].Horizon), air.Exposure),
        };
    }

    // The way in which a lamp shines that is tipped down and turned around by so many degrees.
    static Vector3 Along(Vector2 turn)
    {
        var (down, level) = MathF.SinCos(turn.X * MathF.PI / 180);
        var (x, z) = MathF.SinCos(turn.Y * MathF.PI / 180);
        return new Vector3(x * level, -down, z * level);
    }
}
