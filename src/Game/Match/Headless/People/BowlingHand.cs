using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Match.Rules.ComputerBatting;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;

namespace Zorvanta.Game.Match.Headless.People;

/// <summary>
/// Drags the marker to a length that suits his field, if he has looked at the map, lets go when the line suits him, and stops the meter.
/// </summary>
sealed class BowlingHand(Host host, Skill skill, Habits habits, Luck luck)
{
    // Units a second that the marker moves, seconds until he takes any line, and those of a click.
    const float DragSpeed = 60;
    const float Patience = 4;
    const float Click = 0.08f;

    // What the meter gains before a finger that has set off is down: he has learnt to allow for it.
    const float Start = 0.04f;

    // Who has overstepped stops the meter this much sooner, and keeps this part of it after every good ball.
    const float Shock = 0.15f;
    const float Keeps = 0.85f;

    // How near the marker has to come, and how long a touch must be that chooses something.
    const float Near = 0.3f;
    const float LongEnough = 0.8f;

    // Lengths that come to his mind when he looks at his field: he takes the one that it covers best.
    const int Thoughts = 3;

    // Canvas units for a unit of the pitch.
    const float DragStep = 60 / 7f;

    static readonly BallLength[] anyLength = [BallLength.Yorker, BallLength.Full, BallLength.Good, BallLength.Short, BallLength.VeryShort];

    readonly PitchIndicator marker = host.Scenes.Require<PitchIndicator>();
    readonly BowlingSpeedIndicator meter = host.Scenes.Require<BowlingSpeedIndicator>();
    readonly BowlingController bowling = host.Scenes.Require<BowlingController>();
    readonly FielderController fielding = host.Scenes.Require<FielderController>();
    readonly StumpController stumps = host.Scenes.Require<StumpController>();
    readonly NaturalWays ways = new(host);

    Vector3 aim;
    float held;
    float stop;
    float caution;
    bool isHolding;
    bool isStopping;

    public void Move(float seconds)
    {
        if (marker.IsOpen)
            Drag(seconds);
        else if (meter.WaitsForPlayer)
            StopMeter();
        else if (isStopping)
            Learn();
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
            isHolding = true;
            held = 0;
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
        if (habits.Fields is { } fields)
            SetField(fields);
        var length =
            habits.Length != BallLength.UnKnown ? habits.Length
            : luck.Happens(skill.ReadsOf100) ? Enumerable.Range(0, Thoughts).Select(_ => luck.AnyOf(anyLength)).MinBy(FromMan)
            : luck.AnyOf(anyLength);
        float fromCrease = length switch
        {
            BallLength.Yorker => 6,
            BallLength.Full => 20,
            BallLength.Good => 37,
            BallLength.Short => 50,
            _ => 62,
        };
        aim = new(
            Math.Clamp(luck.Miss(skill.Marker * 0.4f), -10, 10),
            0,
            Math.Clamp(Creases.Popping - fromCrease + luck.Miss(skill.Marker), 21, 86)
        );
        stop = MathF.Min((habits.Pace ?? 0.8f) - caution + luck.Miss(skill.Meter), 0.97f);
    }

    /// <summary>Degrees from where balls of this length go to the nearest man in the deep.</summary>
    float FromMan(BallLength length) =>
        fielding
            .Field.GetCurrentFieldingProfile()!
            .StrikerAngles(FieldType.OutField)
            .SelectMany(man => ways.Of(length, line: 0).Select(way => MathF.Abs(MathF.IEEERemainder(man - way, 360))))
            .Min();

    void SetField(IReadOnlyList<string> names)
    {
        var offered = fielding.Field.SelectableFieldingProfiles.Select(static field => field.Name).ToList();
        fielding.Field.SelectFieldingProfile(names.Select(name => offered.IndexOf(name)).FirstOrDefault(static place => place >= 0));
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

    void Learn()
    {
        isStopping = false;
        caution = meter.Ratio > BowlingSpeedIndicator.NoBallValue ? Shock : caution * Keeps;
    }
}
