using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// What makes a hit felt in slow motion: the ball's way to the blade and off it, the lines that the blade draws, and sparks and dust where
/// they meet. All of it follows from the recording's time alone, so it may run slower or faster, or again.
/// </summary>
sealed class HitFlash(View view)
{
    /// <summary>Seconds before and after a hit in which there is something to be seen of it.</summary>
    public const float Around = 0.1f;

    // Seconds of its way over which ball and blade are drawn out, and in how many steps.
    const float Flown = 0.024f;
    const float Swung = 0.045f;
    const int Steps = 16;

    // Seconds in which the way to the blade fades after the hit, and all that flies off the blade.
    const float Fading = 0.035f;
    const float Burning = 0.03f;

    // Bails fly more slowly than a ball, and the burst lasts longer and is larger.
    const float Smouldering = 0.14f;
    const float OfWicket = 1.5f;

    // What would come nearer to the eye than this part of the ball's distance is cut off.
    const float Nearest = 0.6f;

    // Points of the blade that draw lines behind them.
    static readonly Vector3[] blade = [new(0, -8.6f, 0), new(0.4f, -7.7f, 0), new(-0.4f, -6.6f, 0), new(0.4f, -5.2f, 0)];

    // A ball has to be so much brighter than pads and clouds behind it; its tail ends in the game's own colour.
    static readonly Rgba core = new(255, 255, 255, 235);
    static readonly Rgba glow = new(255, 70, 140, 150);
    static readonly Rgba smear = new(255, 240, 214, 110);

    readonly Trail comingGlow = new() { Color = glow };
    readonly Trail coming = new() { Color = core };
    readonly Trail goingGlow = new() { Color = glow };
    readonly Trail going = new() { Color = core };
    readonly Trail[] swing = [.. blade.Select(static _ => new Trail() { Color = smear, Width = 0.22f })];
    bool isShown;

    Trail[] Trails => field ??= [.. swing, comingGlow, coming, goingGlow, going];

    /// <param name="ballAt">Where the ball is seen at a time of the recording.</param>
    public void Show(BladeContact contact, Func<float, Vector3> ballAt, float radius, float time)
    {
        Hide();
        isShown = true;
        view.Trails.AddRange(Trails);
        float age = time - contact.Moment;
        DrawWay(coming, comingGlow, MathF.Min(time, contact.Moment), contact.Moment - Flown, 1 - age / Fading);
        DrawWay(going, goingGlow, time, contact.Moment, 1);
        DrawSwing(contact, time);
        Sparks.Throw(view.Particles, contact.Place, contact.Off, age / Burning);
        Light(ballAt(time), radius);

        void DrawWay(Trail bright, Trail around, float until, float from, float strength)
        {
            from = MathF.Max(from, until - Flown);
            bright.Points.Clear();
            around.Points.Clear();
            float away = Vector3.Distance(view.Camera.Position, ballAt(time));
            for (int step = 0; step <= Steps && until > from; step++)
            {
                var place = ballAt(float.Lerp(from, until, step / (float)Steps));
                if (Vector3.Distance(view.Camera.Position, place) < Nearest * away)
                    continue;
                bright.Points.Add(place);
                around.Points.Add(place);
            }
            strength = Math.Clamp(strength, 0, 1);
            bright.Color = core with { A = (byte)(core.A * strength) };
            around.Color = glow with { A = (byte)(glow.A * strength) };
            bright.Width = 1.3f * radius;
            around.Width = 2.1f * radius;
        }
    }

    /// <summary>What bursts out of a wicket as it breaks.</summary>
    /// <param name="age">Seconds since then.</param>
    public void ShowBroken(Vector3 bails, Vector3 off, float age)
    {
        isShown = true;
        Sparks.Throw(view.Particles, bails, off, age / Smouldering, OfWicket);
    }

    public void Hide()
    {
        if (!isShown)
            return;
        isShown = false;
        view.Trails.RemoveAll(Trails.Contains);
        view.Particles.Clear();
    }

    void DrawSwing(BladeContact contact, float time)
    {
        foreach (var line in swing)
            line.Points.Clear();
        for (int step = Steps; step >= 0; step--)
        {
            var bat = contact.BatAt(time - Swung * step / Steps);
            for (int line = 0; line < swing.Length; line++)
                swing[line].Points.Add(bat.Carry(blade[line]));
        }
    }

    // The flash lights the ball, which would be grey before it.
    void Light(Vector3 ball, float radius)
    {
        var place = ball + 1.2f * radius * Vector3.Normalize(view.Camera.Position - ball);
        view.Particles.Add(new(place, default, 1.5f * radius, new(Vector3.One, 0.3f), Glows: false, IsSoft: true));
    }
}
