using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// What makes a hit felt in slow motion: the ball's way to the blade and off it, and sparks and dust where they meet. All of it follows from
/// the recording's time alone, so it may run slower or faster, or again.
/// </summary>
sealed class HitFlash(View view)
{
    /// <summary>Seconds before and after a hit in which there is something to be seen of it.</summary>
    public const float Around = 0.1f;

    // Seconds of its way over which the ball is drawn out, and in how many steps.
    const float Flown = 0.024f;
    const int Steps = 16;

    // The same for a ball that bowls somebody: it is seen to come from the pitch.
    const float Bowled = 0.07f;
    const float Lasting = 1.7f;

    // Seconds in which all that flies off the blade burns out: soon after the ball has left it.
    const float Burning = BladeContact.Lying + 0.012f;

    // It is as large at once as it is after so many seconds: without it, the ball would seem to be glued to the bat.
    const float Ablaze = 0.006f;

    // A burst on a blade is so small that one sees the bat's toe.
    const float OnBlade = 0.65f;

    // Bails fly more slowly than a ball, and the burst lasts longer.
    const float Smouldering = 0.14f;

    /// <summary>How large that is.</summary>
    public const float OfWicket = 1.5f;

    /// <summary>A burst on a pad leaves ball, boot and thigh to be seen.</summary>
    public const float OnPad = 0.6f;

    // What is nearer to the eye than this part of the ball's distance is cut off.
    const float Nearest = 0.6f;

    readonly BrightWay coming = new();
    readonly BrightWay going = new();
    bool isShown;

    Trail[] Trails => field ??= [.. coming.Trails, .. going.Trails];

    public void Show(BladeContact contact, float radius, float time)
    {
        Hide();
        isShown = true;
        view.Trails.AddRange(Trails);
        float age = time - contact.Moment;
        var (spot, ball) = (contact.SpotAt(time), contact.BallAt(time));

        // The bat moves on with the end of the way that has led to it. It fades while the ball still lies on that end, or one would see it cut off.
        float arrived = MathF.Min(time, contact.Moment);
        var carried = age > 0 ? spot - contact.SpotAt(arrived) : default;
        DrawWay(coming, 1 - age / BladeContact.Lying, radius, part => contact.BallAt(arrived - Flown * (1 - part)) + carried);
        bool isSeen = view.Camera.Project(ball, 16 / 9f) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
        DrawWay(going, isSeen && time > contact.End ? 1 : 0, radius, part => Vector3.Lerp(spot, ball, part));
        Sparks.Throw(view.Particles, ball, contact.OffAt(time), age < 0 ? -1 : (age + Ablaze) / (Burning + Ablaze), OnBlade);
        Light(ball, radius);
    }

    /// <summary>The way of a ball into a wicket: it fades as the burst does.</summary>
    /// <param name="moment">When it gets there.</param>
    public void ShowWay(Func<float, Vector3> placeAt, float moment, float radius, float time)
    {
        isShown = true;
        view.Trails.AddRange(coming.Trails);
        float arrived = MathF.Min(time, moment);
        float strength = Lasting * (1 - (time - moment) / Smouldering);
        DrawWay(coming, strength, radius, part => placeAt(arrived - Bowled * (1 - part)));
    }

    /// <summary>What bursts out of a wicket as it breaks, or off a pad.</summary>
    /// <param name="age">Seconds since then.</param>
    public void ShowBroken(Vector3 bails, Vector3 off, float age, float size)
    {
        isShown = true;
        Sparks.Throw(view.Particles, bails, off, age / Smouldering, size);
    }

    public void Hide()
    {
        if (!isShown)
            return;
        isShown = false;
        view.Trails.RemoveAll(Trails.Contains);
        view.Particles.Clear();
    }

    void DrawWay(BrightWay way, float strength, float radius, Func<float, Vector3> placeAt)
    {
        way.Points.Clear();
        float away = Vector3.Distance(view.Camera.Position, placeAt(1));
        for (int step = 0; step <= Steps && strength > 0; step++)
        {
            var place = placeAt(step / (float)Steps);
            if (Vector3.Distance(view.Camera.Position, place) >= Nearest * away)
                way.Points.Add(place);
        }
        way.Show(radius, strength);
    }

    // The flash lights the ball, which would be grey before it.
    void Light(Vector3 ball, float radius)
    {
        var place = ball + 1.2f * radius * Vector3.Normalize(view.Camera.Position - ball);
        view.Particles.Add(new(place, default, 1.5f * radius, new(Vector3.One, 0.3f), Glows: false, IsSoft: true));
    }
}
