using System.Numerics;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// The marker on the pitch. It shows the batsman where the computer's ball will pitch. A player who bowls drags it to a point, and lets go
/// while it shows the line that he wants.
/// </summary>
sealed partial class PitchIndicator : Component
{
    public delegate void PITCH_AND_DIRECTION_SELECTED_CALLBACK(Vector3 pitch, Direction direction);

    // Units a second.
    const float WANDER_SPEED = 30;
    const float FIX_PITCH_SPEED = 100;

    // How long a press must last to choose a point.
    const float PITCH_SELECTION_MIN_TIME = 0.5f;

    // How long the marker shows each line.
    const float LineSeconds = 0.55f;

    // How long a player who has let go too soon is told so.
    const float ReminderSeconds = 3;

    // How far a drag moves the marker, in units for each unit of the canvas.
    const float PITCH_SELECTION_TOUCH_SENSITIVITY = 7;
    const float DragStep = PITCH_SELECTION_TOUCH_SENSITIVITY / 60;

    const float KeySpeed = 32;

    // The marker can only go where a ball that pitches has a length.
    const float HalfWidth = 13;
    const float Shortest = 20;
    const float Fullest = 87;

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
    Vector3 pitchLocation;
    Vector3 randomLocation;
    bool autoSelect;
    bool selected;
    bool fixPitchLocation;
    bool switchDirection;
    int directionPointer;
    double pressTime;
    double waitTime;
    double shownAt;
    double remindedUntil;

    // Whether the present press was meant for a hint, and not for the marker.
    bool hasOnlyRead;

    public event Action? Chosen;

    public bool IsShown { get; private set; }
    public bool IsMoving { get; private set; }
    public bool IsAttackBall { get; private set; }

    public Vector3 Position { get; private set; }

    public Direction CurrentDirection => manualBowlingDirections[directionPointer];

    /// <summary>Whether the player is dragging it.</summary>
    public bool IsActive { get; private set; }

    public bool WasLetGoTooSoon => Time.Now < remindedUntil;

    public bool IsFieldBeingSet { get; set; }

    /// <summary>
    /// Whether a hint about the marker is still to come. The key that closes the hint before it mustn't choose a point as well.
    /// </summary>
    public bool IsBeingExplained { get; set; }

    /// <summary>The seconds for which the player has been able to choose a point for this ball.</summary>
    public float Age => (float)(Time.Now - shownAt);

    /// <summary>Whether the player can choose a point now.</summary>
    public bool IsOpen => IsShown && !autoSelect && !selected && !IsFieldBeingSet;

    public bool IsSettled => IsShown && selected;

    public void Enable(bool enable)
    {
        IsShown = enable;
        IsActive = false;
        if (!enable)
            CancelCalls();
    }

    public void AutoSelectLocation(bool automatic)
    {
        CancelCalls();
        autoSelect = IsMoving = automatic;
        selected = fixPitchLocation = IsActive = false;
        remindedUntil = 0;
        shownAt = Time.Now;
        waitTime = Time.Now + LineSeconds;
        randomLocation = RandomLocation();
        if (!automatic)
            Position = Utility.AnyOf(randomLocations); // this isn't only for looks, because the player's hand begins here
    }

    public void SetLocation(Vector3 location) => pitchLocation = location;

    public void FixPitchLocation() => fixPitchLocation = true;

    public void SetPitchSelectedCallback(PITCH_AND_DIRECTION_SELECTED_CALLBACK callback) => pitchSelectedCallback = callback;

    public void SetManualBowlingDirections(IReadOnlyList<Direction> directions)
    {
        manualBowlingDirections = directions;
        directionPointer = Math.Clamp(directionPointer, 0, directions.Count - 1);
    }

    /// <summary>The marker is red for an attack ball.</summary>
    public void SetPitchIndicatorColor(BowlingDifficultyType plan) => IsAttackBall = plan > BowlingDifficultyType.ToughBall;

    protected override void OnSwitchedOff() => Enable(false);

    protected override void OnFrame()
    {
        if (!IsShown || selected)
            return;
        if (autoSelect)
        {
            Wander();
            return;
        }
        if (IsOpen)
            ReadHands();
        if (!selected && Time.Now > waitTime)
        {
            StepLine();
            waitTime = Time.Now + LineSeconds;
        }
    }

    void ReadHands()
    {
        var field = Host.Ui.Field;
        if (field.Began)
            Pressed();
        if (IsActive)
        {
            Dragged(field.Step);
            if (field.Ended)
                Released();
            else if (!field.IsHeld)
                IsActive = IsMoving = false; // a panel has opened above the field
            return;
        }
        var push = Host.Controls.Push;
        IsMoving = push != default;
        Move(push * (KeySpeed * Time.Delta));
    }

    void Pressed()
    {
        IsActive = IsMoving = true;
        pressTime = Time.Now;
        remindedUntil = 0;
        hasOnlyRead = IsBeingExplained;
    }

    void Dragged(Vector2 step) => Move(step * DragStep);

    void Released()
    {
        IsActive = IsMoving = false;
        if (Time.Now - pressTime <= PITCH_SELECTION_MIN_TIME)
            remindedUntil = hasOnlyRead ? 0 : Time.Now + ReminderSeconds;
        else
            Choose();
    }

    /// <summary>Moves the marker: x to the right, y towards the player. A step over the edge is dropped.</summary>
    void Move(Vector2 step)
    {
        var next = Position + new Vector3(step.X, 0, -step.Y);
        if (MathF.Abs(next.X) <= HalfWidth && next.Z is >= Shortest and <= Fullest)
            Position = next;
    }

    /// <summary>Moves a computer's marker about, until it has to show where the ball will pitch.</summary>
    void Wander()
    {
        if (fixPitchLocation)
        {
            if (GoTo(pitchLocation, FIX_PITCH_SPEED))
                Settle();
        }
        else if (GoTo(randomLocation, WANDER_SPEED))
            randomLocation = RandomLocation();
    }

    /// <summary>Moves towards a point. Returns true once the marker is there.</summary>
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
        IsMoving = false;
    }

    /// <summary>Chooses the present point and line. The answer comes a moment later, once the player has seen them.</summary>
    internal void Choose()
    {
        Settle();
        Chosen?.Invoke();
        var (pitch, direction) = (Position, CurrentDirection);
        After(0.1f, () => pitchSelectedCallback?.Invoke(pitch, direction));
    }

    /// <summary>Moves to and fro through the lines. The outer ones stay twice as long.</summary>
    void StepLine()
    {
        int next = directionPointer + (switchDirection ? -1 : 1);
        directionPointer = Math.Clamp(next, 0, manualBowlingDirections.Count - 1);
        if (next >= manualBowlingDirections.Count)
            switchDirection = true;
        else if (next <= 0)
            switchDirection = false;
    }

    static Vector3 RandomLocation() => LooksRandom.AnyOf(randomLocations);
}
