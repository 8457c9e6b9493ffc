using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery from low behind the bowler, with the stand and the evening sky before him. The camera runs in with him, and when he has let
/// the ball go it closes in on the striker. It keeps to the non-striker's side: from there bowler, stumps, striker, non-striker and umpire
/// stand side by side, and nobody hides another.
/// </summary>
sealed class RunUpView(Bowler bowler, Ball ball)
{
    // All this is told of a bowler who runs in on the left. The camera keeps so far behind him.
    const float Behind = 240;

    // Where it stands across the pitch when he lets the ball go, and which part of his way across it goes with him.
    const float Aside = 13;
    const float Follows = 0.8f;
    const float HandAside = 5;

    // Parts of the picture's height: so far left of its middle he runs; and from the other side so far right of it, clear of the map.
    const float Left = 0.65f;
    const float ClearOfMap = 0.62f;

    // From the mark of the longest run-up to the stumps it closes in on the striker, rises, and leaves room below for the umpire's feet.
    const float LongestRun = 116;
    static readonly Lens atMark = new(Height: 8.5f, Seen: 65, Feet: 0.40f);
    static readonly Lens atStumps = new(Height: 10, Seen: 62, Feet: 0.375f);

    // With the ball at the bat.
    static readonly Framing stroke = new(new(-2, 17, -130), new(0, 12.5f, 100), 46.5f);

    // The half of the pitch on which a ball may bounce, from high enough to tell a full one from a short one.
    static readonly Framing pitch = new(new(-24, 45, -190), new(1, 6, 60), 85);

    // Umpire and non-striker stand nearer than that to who looks at the pitch, and would hide it; and who flies past them sees no shoulders.
    const float ClearOfPartner = 130;
    const float ClearInFlight = 112;

    // It sets off towards the striker when the ball is here, and is there long before the ball bounces: who bats judges it from a place
    // that stands still.
    const float SetsOff = -88;
    const float Arrives = 0;

    bool isFromRight;
    bool hasRunIn;
    Framing running;
    float flown;

    public static RunUpView? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler && scenes.Find<Ball>() is { } ball ? new(bowler, ball) : null;

    /// <summary>People who stand nearer would only be in the way.</summary>
    public float NearestPerson(bool isAiming) =>
        isAiming ? ClearOfPartner
        : IsFlying ? ClearInFlight
        : 0;

    /// <summary>The ball has left his hand.</summary>
    public bool IsFlying => flown > 0;

    /// <summary>What a bowler looks at who chooses where to pitch the ball.</summary>
    public Framing Aim() => isFromRight ? pitch.Mirrored : pitch;

    /// <summary>What to show now. It never comes back with the ball.</summary>
    public Framing Follow()
    {
        float left = bowler.SecondsToRelease;
        hasRunIn |= float.IsFinite(left);
        if (left > 0 || !hasRunIn)
            running = With(bowler.Object.Position);
        else
            flown = MathF.Max(flown, Ease.Cross(Ease.Part(ball.Position.Z, SetsOff, Arrives - SetsOff)));
        var framing = running + (stroke - running) * flown;
        return isFromRight ? framing.Mirrored : framing;
    }

    Framing With(Vector3 runner)
    {
        isFromRight = runner.X > 0;
        float x = -MathF.Abs(runner.X);
        var lens = Lens.Between(atStumps, atMark, Ease.Part(-runner.Z, Creases.Bowling, LongestRun));
        var from = new Vector3(Aside + Follows * (x + HandAside), lens.Height, runner.Z - Behind);
        // What he covers at the striker's crease lies so many times as far from the camera.
        float farther = (Creases.Popping - from.Z) / Behind;
        var feet = new Vector2(from.X + (x - from.X) * farther, from.Y - from.Y * farther);
        var middle = feet + new Vector2(isFromRight ? ClearOfMap : Left, lens.Feet) * lens.Seen;
        return new(from, new(middle, Creases.Popping), lens.Seen);
    }

    /// <param name="Height">Of the camera.</param>
    /// <param name="Seen">So much is seen at the striker's crease, from the picture's foot to its top.</param>
    /// <param name="Feet">The bowler's feet are so far below the picture's middle, as a part of its height.</param>
    readonly record struct Lens(float Height, float Seen, float Feet)
    {
        public static Lens Between(Lens one, Lens other, float part) =>
            new(float.Lerp(one.Height, other.Height, part), float.Lerp(one.Seen, other.Seen, part), float.Lerp(one.Feet, other.Feet, part));
    }
}
