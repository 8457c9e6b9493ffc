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

/// <summary>Bowls for a simulated person: drags the marker, and stops the speed meter.</summary>
sealed class BowlingHand(Host host, Skill skill, Habits habits, Luck luck)
{
    const float DragUnitsPerSecond = 60;

    // The player lets go after this time, even if the line isn't right.
    const float LongestDragSeconds = 4;

    const float ClickSeconds = 0.08f;

    // How far the meter moves while his finger comes down. He allows for it.
    const float MeterGainOfPress = 0.04f;

    // After a no-ball he stops the meter this much sooner, and with every good ball he keeps this part of his caution.
    const float CautionAfterNoBall = 0.15f;
    const float CautionKept = 0.85f;

    // How close to his aim the marker has to come, and how long a touch must last to count.
    const float CloseEnough = 0.3f;
    const float ShortestTouchSeconds = 0.8f;

    // The player thinks of this many lengths, and takes the one that his field covers best.
    const int LengthsConsidered = 3;

    const float CanvasPerPitchUnit = 60 / 7f;

    static readonly BallLength[] anyLength = [BallLength.Yorker, BallLength.Full, BallLength.Good, BallLength.Short, BallLength.VeryShort];

    readonly PitchIndicator marker = host.Scenes.Require<PitchIndicator>();
    readonly BowlingSpeedIndicator meter = host.Scenes.Require<BowlingSpeedIndicator>();
    readonly BowlingController bowling = host.Scenes.Require<BowlingController>();
    readonly FielderController fielding = host.Scenes.Require<FielderController>();
    readonly StumpController stumps = host.Scenes.Require<StumpController>();
    readonly NaturalDirections ways = new(host);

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
        float step = MathF.Min(way.Length(), DragUnitsPerSecond * seconds);
        if (held > LongestDragSeconds || (way.Length() < CloseEnough && held > ShortestTouchSeconds && IsLineRight()))
        {
            controls.Mouse.Release(MouseButton.Left);
            isHolding = false;
        }
        else if (way.Length() >= CloseEnough)
            controls.Pointer += new Vector2(way.X, -way.Z) / way.Length() * step * CanvasPerPitchUnit * host.Ui.Scale;
    }

    void Choose()
    {
        if (habits.Attacks)
            bowling.SetBowlingDiffType();
        if (habits.Fields is { } fields)
            SetField(fields);
        var length =
            habits.Length != BallLength.UnKnown ? habits.Length
            : luck.Happens(skill.ReadsOf100)
                ? Enumerable.Range(0, LengthsConsidered).Select(_ => luck.AnyOf(anyLength)).MinBy(DegreesFromFielder)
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

    /// <summary>Degrees between the natural direction of such balls and the nearest fielder in the deep.</summary>
    float DegreesFromFielder(BallLength length) =>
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
        if (isStopping || meter.Ratio < stop - MeterGainOfPress)
            return;
        isStopping = true;
        var middle = new Vector2(host.Controls.WindowWidth, host.Controls.WindowHeight) / 2;
        host.Ui.Hands.Swipe(middle, middle, ClickSeconds);
    }

    void Learn()
    {
        isStopping = false;
        caution = meter.Ratio > BowlingSpeedIndicator.NoBallValue ? CautionAfterNoBall : caution * CautionKept;
    }
}
