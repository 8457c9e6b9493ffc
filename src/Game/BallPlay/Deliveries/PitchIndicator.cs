using System.Numerics;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// The marker on the pitch. For the computer it wanders until the bowler runs in and then settles where the ball will pitch;
/// a player drags it, while it shows one line after the other, and lets go on the line that he wants.
/// </summary>
public sealed partial class PitchIndicator : Component
{
    /// <summary>Takes the chosen point and line.</summary>
    public delegate void PITCH_AND_DIRECTION_SELECTED_CALLBACK(Vector3 pitch, Direction direction);

    // Units a second.
    const float WANDER_SPEED = 30,
        FIX_PITCH_SPEED = 100;

    const float SELECTION_WAIT_TIME = 1,
        PITCH_SELECTION_MIN_TIME = 0.5f,
        LineTime = 0.55f;

    // The marker stays where every ball has a length.
    const float HalfWidth = 13,
        Shortest = 20,
        Fullest = 87;

    static readonly Vector3[] randomLocations =
    [
        new(-4, 0, 44),
        new(2, 0, 50),
        new(-1, 0, 66),
        new(-3.5f, 0, 60),
        new(1, 0, 38),
        new(0, 0, 78),
        new(2, 0, 62),
        new(-2, 0, 34),
    ];

    IReadOnlyList<Direction> manualBowlingDirections = [Direction.Straight];
    PITCH_AND_DIRECTION_SELECTED_CALLBACK? pitchSelectedCallback;
    Vector3 pitchLocation,
        randomLocation;
    bool isShown,
        autoSelect,
        selected,
        fixPitchLocation,
        startPointer,
        switchDirection,
        indicatorMoving;
    int directionPointer;
    double pressTime,
        selectionWaitTime,
        waitTime;

    /// <summary>Where the ball would pitch now.</summary>
    public Vector3 Position { get; private set; }

    /// <summary>The line that it shows now.</summary>
    public Direction CurrentDirection => manualBowlingDirections[directionPointer];

    /// <summary>The player is dragging the marker.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The player is busy with his field: the marker waits.</summary>
    public bool IsFieldBeingSet { get; set; }

    /// <summary>The player can choose a point now.</summary>
    public bool IsOpen => isShown && !autoSelect && !selected && !IsFieldBeingSet;

    public void Enable(bool enable)
    {
        isShown = enable;
        IsActive = false;
        if (!enable)
            CancelCalls();
        ShowMarks();
    }

    /// <summary>Begins a selection: by the computer, or by the player.</summary>
    public void AutoSelectLocation(bool automatic)
    {
        CancelCalls();
        autoSelect = indicatorMoving = automatic;
        selected = fixPitchLocation = IsActive = false;
        startPointer = true;
        waitTime = Time.Now + LineTime;
        randomLocation = RandomLocation();
        if (!automatic)
            Position = randomLocation;
    }

    /// <summary>Tells where the computer's ball will pitch.</summary>
    public void SetLocation(Vector3 location) => pitchLocation = location;

    /// <summary>The bowler runs in: the marker settles.</summary>
    public void FixPitchLocation() => fixPitchLocation = true;

    public void SetPitchSelectedCallback(PITCH_AND_DIRECTION_SELECTED_CALLBACK callback) => pitchSelectedCallback = callback;

    /// <summary>Sets the lines that suit the bowler.</summary>
    public void SetManualBowlingDirections(IReadOnlyList<Direction> directions)
    {
        manualBowlingDirections = directions;
        directionPointer = Math.Clamp(directionPointer, 0, directions.Count - 1);
    }

    /// <summary>Yellow; red for an attack ball.</summary>
    public void SetPitchIndicatorColor(BowlingDifficultyType plan)
    {
        isAttackBall = plan > BowlingDifficultyType.ToughBall;
        ShowMarks();
    }

    protected override void OnFrame()
    {
        if (!isShown)
            return;
        GrowMarks();
        if (selected && Time.Now > selectionWaitTime)
            return;
        if (autoSelect && !selected)
            Wander();
        else if (IsOpen)
            ReadHands();
        if (startPointer && !selected && Time.Now > waitTime)
        {
            StepLine();
            waitTime = Time.Now + LineTime;
        }
    }

    void Wander()
    {
        if (!GoTo(fixPitchLocation ? pitchLocation : randomLocation, fixPitchLocation ? FIX_PITCH_SPEED : WANDER_SPEED))
            return;
        if (fixPitchLocation)
            Settle();
        else
            randomLocation = RandomLocation();
    }

    /// <summary>True when it has arrived.</summary>
    bool GoTo(Vector3 goal, float speed)
    {
        var way = goal - Position;
        float step = speed * Time.Delta;
        Position = way.Length() <= step ? goal : Position + Vector3.Normalize(way) * step;
        return Vector3.DistanceSquared(Position, goal) < 1;
    }

    void Settle()
    {
        selected = true;
        startPointer = indicatorMoving = false;
        selectionWaitTime = Time.Now + SELECTION_WAIT_TIME;
    }

    /// <summary>The player has decided. The answer comes a moment later, when he has seen it.</summary>
    void Choose()
    {
        Settle();
        lesson.Done();
        var (pitch, direction) = (Position, CurrentDirection);
        After(0.1f, () => pitchSelectedCallback?.Invoke(pitch, direction));
    }

    /// <summary>Goes to and fro through the lines; the outer ones stay twice as long.</summary>
    void StepLine()
    {
        int next = directionPointer + (switchDirection ? -1 : 1);
        directionPointer = Math.Clamp(next, 0, manualBowlingDirections.Count - 1);
        if (next >= manualBowlingDirections.Count)
            switchDirection = true;
        else if (next <= 0)
            switchDirection = false;
    }

    static Vector3 RandomLocation() => Utility.AnyOf(randomLocations);
}
