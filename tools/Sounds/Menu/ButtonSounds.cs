using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Menu;

/// <summary>Short sounds of the screens. All tones are D or A, the open fifth under the menu music.</summary>
static class ButtonSounds
{
    /// <summary>A soft wooden tick, over in 50 ms.</summary>
    public static Clip Click()
    {
        Clip clip = Clip.OfSeconds(0.12);
        var wood = new StruckBody((1175, 0.007, 1), (2350, 0.004, 0.45), (587, 0.008, 0.5));
        clip.Add(wood.Hit(new Random(1), 0.08, 0.0004, detune: 0), 0.001);
        return clip.Fade(0, 0.03).PeakAt(-5);
    }

    /// <summary>A quick upward blip with a puff of air.</summary>
    public static Clip PopUp()
    {
        var dice = new Random(4);
        var blip = new float[(int)(0.28 * Clip.Rate)];
        double phase = 0;
        for (int i = 0; i < blip.Length; i++)
        {
            double t = (double)i / Clip.Rate;
            phase += 2 * Math.PI * (294 + 293 * Math.Min(1, t / 0.07)) / Clip.Rate;
            blip[i] = (float)(Math.Min(1, t / 0.004) * Math.Exp(-t / 0.055) * (Math.Sin(phase) + 0.2 * Math.Sin(2 * phase)));
        }
        Clip clip = Clip.OfSeconds(0.3);
        clip.Add(blip, 0.001);
        clip.Add(dice.Burst(0.15, 900, 5000, 0.02, 0.03), 0.001, 0.12);
        return clip.Fade(0, 0.06).PeakAt(-9);
    }

    /// <summary>Coins dropping on coins: stiff little discs, their notes not in harmony.</summary>
    public static Clip Coins()
    {
        var dice = new Random(3);
        Clip clip = Clip.OfSeconds(1.3);
        double at = 0.001;
        for (int i = 0; i < 14; i++)
        {
            double hz = dice.Between(2900, 3900);
            var coin = new StruckBody((hz, 0.055, 1), (hz * 1.73, 0.045, 0.8), (hz * 2.33, 0.03, 0.6), (hz * 3.1, 0.02, 0.3));
            clip.Add(coin.Hit(dice, 0.4, 0.00012), at, dice.Between(0.4, 1) * (1 - i * 0.04), dice.Spread() * 0.5);
            at += dice.Between(0.025, 0.075);
        }
        return clip.Fade(0, 0.4).PeakAt(-15);
    }

    /// <summary>The curtain between two views: cloth sweeping past, from left to right.</summary>
    public static Clip Curtain()
    {
        var dice = new Random(5);
        Clip clip = Clip.OfSeconds(0.9);
        double low = 0;
        double band = 0;
        for (int i = 0; i < clip.Length; i++)
        {
            double t = (double)i / clip.Length;
            double swell = Math.Pow(Math.Sin(Math.PI * Math.Pow(t, 0.8)), 2);
            double follow = 2 * Math.Sin(Math.PI * (260 + 2300 * swell) / Clip.Rate);
            band += follow * (dice.Spread() - low - 0.9 * band);
            low += follow * band;
            double flutter = 1 + 0.25 * Math.Sin(2 * Math.PI * 23 * t * t);
            double pan = t * Math.PI / 2;
            clip.Left[i] = (float)(band * swell * flutter * Math.Cos(pan));
            clip.Right[i] = (float)(band * swell * flutter * Math.Sin(pan));
        }
        return clip.Through(() => Filter.LowPass(3800)).PeakAt(-15);
    }
}
