using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Match.Headless.People;

/// <summary>Drags the marker to the length that he wants, lets go when the line suits him, and stops the speed meter.</summary>
sealed class BowlingHand(Host host, Skill skill, Habits habits, Luck luck)
{
    // Units a second that the marker moves, seconds until he takes any line, and those of a click.
    const float DragSpeed = 60;
    const float Patience = 4;
    const float Click = 0.08f;

    // What the meter gains before a finger that has set off is down: he has learnt to allow for it.
    const float Start = 0.04f;

    // How near the marker has to come, and how long a touch must be that chooses something.
    const float Near = 0.3f;
    const float LongEnough = 0.8f;

    // Canvas units for a unit of the pitch.
    const float DragStep = 60 / 7f;

    static readonly BallLength[] anyLength = [BallLength.Yorker, BallLength.Full, BallLength.Good, BallLength.Short, BallLength.VeryShort];

    static readonly BallLength[] goodLengths = [BallLength.Yorker, BallLength.Good, BallLength.Good, BallLength.VeryShort];

    readonly PitchIndicator marker = host.Scenes.Require<PitchIndicator>();
    readonly BowlingSpeedIndicator meter = host.Scenes.Require<BowlingSpeedIndicator>();
    readonly BowlingController bowling = host.Scenes.Require<BowlingController>();
    readonly FielderController fielding = host.Scenes.Require<FielderController>();
    readonly StumpController stumps = host.Scenes.Require<StumpController>();

    Vector3 aim;
    float held;
    float stop;
    bool isHolding;
    bool isStopping;

    public void Move(float seconds)
    {
        if (marker.IsOpen)
            Drag(seconds);
        else if (meter.WaitsForPlayer)
            StopMeter();
        else
            isStopping = false;
    }

    void Drag(float seconds)
    {
        var controls = host.Controls;
        held += seconds;
        if (!isHolding)
        {
            Choose();
            controls.Pointer = new(controls.WindowWidth / 2f, controls.WindowHeight / 2f);
            controls.Mouse.Press(MouseButton.Left);
            (isHolding, held) = (true, 0);
            return;
        }
        var way = (aim - marker.Position) with { Y = 0 };
        float step = MathF.Min(way.Length(), DragSpeed * seconds);
        if (held > Patience || (way.Length() < Near && held > LongEnough && IsLineRight()))
        {
            controls.Mouse.Release(MouseButton.Left);
            isHolding = false;
        }
        else if (way.Length() >= Near)
            controls.Pointer += new Vector2(way.X, -way.Z) / way.Length() * step * DragStep * host.Ui.Scale;
    }

    void Choose()
    {
        if (habits.Attacks)
            bowling.SetBowlingDiffType();
        var length =
            habits.Length != BallLength.UnKnown ? habits.Length : luck.AnyOf(luck.Happens(skill.ReadsOf100) ? goodLengths : anyLength);
        float fromCrease = length switch
        {
            BallLength.Yorker => 6,
            BallLength.Full => 20,
            BallLength.Good => 37,
            BallLength.Short => 50,
            _ => 62,
        };
        if (habits.Field is { } field)
            fielding.Field.SelectFieldingProfile(Math.Min(field, fielding.Field.SelectableFieldingProfiles.Count - 1));
        aim = new(
            Math.Clamp(luck.Miss(skill.Marker * 0.4f), -10, 10),
            0,
            Math.Clamp(Creases.Popping - fromCrease + luck.Miss(skill.Marker), 21, 86)
        );
        stop = MathF.Min((habits.Pace ?? 0.8f) + luck.Miss(skill.Meter), 0.97f);
    }

    bool IsLineRight() => stumps.IsRightBall(marker.Position, bowling.Planner.Foresee(marker.Position, marker.CurrentDirection).Target);

    void StopMeter()
    {
        if (isStopping || meter.Ratio < stop - Start)
            return;
        isStopping = true;
        var middle = new Vector2(host.Controls.WindowWidth, host.Controls.WindowHeight) / 2;
        host.Ui.Hands.Swipe(middle, middle, Click);
    }
}
