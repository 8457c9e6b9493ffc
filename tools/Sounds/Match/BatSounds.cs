using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Match;

/// <summary>Ball on willow. A harder hit has a shorter contact, hence a brighter crack.</summary>
static class BatSounds
{
    /// <summary>A blade held in two hands: its low notes die fast in the gloves, its own crack sits at 0.9 to 2.6 kHz.</summary>
    static readonly StruckBody blade = new(
        (128, 0.020, 0.20),
        (395, 0.017, 0.40),
        (735, 0.013, 0.80),
        (1080, 0.011, 1.30),
        (1490, 0.009, 1.60),
        (1960, 0.0075, 1.70),
        (2580, 0.006, 1.50),
        (3400, 0.005, 1.00),
        (4700, 0.004, 0.60)
    );

    static readonly StruckBody handle = new((92, 0.03, 1), (178, 0.02, 0.6));

    static readonly StruckBody side = new((410, 0.008, 0.12), (1750, 0.004, 0.5), (2650, 0.005, 1), (3900, 0.004, 0.9), (5600, 0.003, 0.6));

    public static Clip Stroke(int take) => Hit(take, contact: 0.00045, leather: 1.0, thump: 0.14, stands: 0.10);

    /// <summary>Into the air: more body, and the stands answer.</summary>
    public static Clip Loft(int take) => Hit(100 + take, contact: 0.00036, leather: 1.3, thump: 0.34, stands: 0.22);

    /// <summary>A half-hit: for ones and twos.</summary>
    public static Clip Push(int take) => Hit(250 + take, contact: 0.00062, leather: 0.7, thump: 0.12, stands: 0.07, peak: -4.5);

    /// <summary>A dead bat: a long soft contact, a wooden tock.</summary>
    public static Clip Defence(int take) => Hit(200 + take, contact: 0.00085, leather: 0.4, thump: 0.10, stands: 0.05, peak: -8);

    /// <summary>A thin edge: two glancing ticks a millisecond or two apart, hardly any body.</summary>
    public static Clip Edge(int take)
    {
        var dice = new Random(300 + take);
        Clip clip = Clip.OfSeconds(0.35);
        clip.Add(side.Hit(dice, 0.08, 0.00012), 0.001);
        clip.Add(side.Hit(dice, 0.08, 0.00016), 0.001 + dice.Between(0.0012, 0.0026), 0.6);
        clip.Add(dice.Burst(0.03, 3000, 11000, 0.0004, 0.0022), 0.001, 0.7);
        return StadiumEcho.Add(clip, 0.04).Fade(0, 0.1).PeakAt(-6);
    }

    static Clip Hit(int seed, double contact, double leather, double thump, double stands, double peak = -1.5)
    {
        var dice = new Random(seed);
        Clip clip = Clip.OfSeconds(0.9);
        contact *= 1 + 0.12 * dice.Spread();
        clip.Add(blade.Hit(dice, 0.25, contact), 0.001, 0.5);
        clip.Add(StruckBody.Click(contact), 0.001, 0.5);
        clip.Add(dice.Burst(0.05, 1600, 8000, 0.0003, 0.0035), 0.001, leather);
        clip.Add(handle.Hit(dice, 0.2, 0.001), 0.0015, thump);
        clip.Add(dice.Burst(0.04, 500, 3500, 0.0006, 0.006), 0.0062, 0.10); // back from the pitch, 1 m below
        return StadiumEcho.Add(clip, stands, ring: 1.1).Fade(0, 0.3).PeakAt(peak);
    }
}
