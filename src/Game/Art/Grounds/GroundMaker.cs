using Zorvanta.Game.Art.Grounds.Beaches;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// Makes grounds and the light over them, by the names under which the game looks for them. The first call takes a second or two.
/// </summary>
public sealed class GroundMaker(ArtCache cache, AssetFolder assets)
{
    // On a beach, the sun sets where the bowler sees it, a little beside the batsman.
    const float SunsetOverSea = 9;

    /// <summary>The grass as far as the boards, in world units.</summary>
    public static readonly Arena Arena = new(615, 687);

    static readonly Oval rope = new(58, 64.8f);

    readonly Lazy<PictureData> people = new(() => SpectatorPicture.Of(assets));

    /// <param name="stadium">The stadium's model, such as "stadiums/a".</param>
    /// <param name="grass">The pattern of the grass, such as "p1" or "street1".</param>
    /// <param name="pitch">The type of the pitch, such as "p1_green".</param>
    public Ground Make(string stadium, string grass, string pitch, IProgress<float>? progress = null)
    {
        var turf = TurfDesign.ByName[Last(grass)];
        var soil = PitchDesign.ByName[pitch[(pitch.LastIndexOf('_') + 1)..]];
        bool isSand = turf.Mowing == Mowing.Sand;
        var site = new Site(rope);
        PictureData grassPicture = null!;
        PictureData pitchPicture = null!;
        PictureData detail = null!;
        PictureData paint = null!;
        PictureData crowd = null!;
        Action[] work =
        [
            () => GroundDesign.For(Last(stadium), Last(grass)).Build(site),
            () => grassPicture = Picture($"turf {turf}", () => TurfPainter.Paint(turf)),
            () => pitchPicture = Picture($"pitch {soil} {turf}", () => PitchPainter.Paint(soil, turf)),
            () => detail = isSand ? Picture("sand", SandPainter.PaintDetail) : Picture("detail", DetailPainter.PaintGrass),
            () => paint = Picture("sheet", PaintSheet.Paint),
            () => crowd = people.Value,
        ];
        DoAll(work, progress);
        site.Chalk.AddCreases(byHand: turf.Mowing == Mowing.Street);
        bool isStadium = site.Surfaces.Finished.Any(static part => part.IsAtEdge);
        return new Ground
        {
            Turf = new Turf(
                TurfMesh.Field(isSand, isStadium ? rope : null),
                TurfMesh.Strip(),
                site.Chalk.Take(),
                grassPicture,
                pitchPicture,
                detail,
                TurfPainter.Span * Skeleton.Metre
            )
            {
                Words = TurfLetters.Of(turf.Words),
            },
            Arena = Arena,
            Footing = FootingOn(turf.Mowing),
            Sea = site.Sea,
            Scenery = [.. site.Surfaces.Finished],
            Paint = paint,
            Screens = site.Screens.Take(),
            Seats = [.. site.Seats],
            People = crowd,
            Glints = site.Glints.Take(),
            Shade = site.Shade.Take(),
            Towers = [.. site.Towers],
        };
    }

    static void DoAll(Action[] work, IProgress<float>? progress)
    {
        int done = 0;
        Parallel.ForEach(work, ArtThreads.SamePriority, part =>
        {
            part();
            progress?.Report(Interlocked.Increment(ref done) / (float)work.Length);
        });
    }

    static Footing FootingOn(Mowing mowing) =>
        mowing switch
        {
            Mowing.Sand => Footing.Sand,
            Mowing.Street => Footing.Bare,
            _ => Footing.Grass,
        };

    /// <summary>The light over a ground. Skies are named after a place and an hour, such as "skyboxes/dusk/g1_dusk".</summary>
    public Light MakeLight(string stadium, string grass, string sky)
    {
        var air = Hour.OfSky(sky);
        var beyond = Last(sky).StartsWith("dharmashala", StringComparison.Ordinal)
            ? Horizon.Kind.Mountains
            : GroundDesign.For(Last(stadium), Last(grass)).Beyond;
        if (beyond == Horizon.Kind.Islands && air.GlowHeight < 10)
            air = air with { GlowYaw = SunsetOverSea, GlowHeight = air.GlowHeight * 0.6f };
        return air.Light with { Sky = Picture($"sky {beyond} {air}", () => SkyPainter.Paint(air, new Horizon(beyond), air.Exposure)) };
    }

    PictureData Picture(string key, Func<PictureData> paint) => cache.Get(PictureForm.OfGround, key, paint);

    static string Last(string path) => path[(path.LastIndexOf('/') + 1)..];
}
