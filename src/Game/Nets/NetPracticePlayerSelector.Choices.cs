using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Nets;

public partial class NetPracticePlayerSelector
{
    public const string LEFT = "Left";
    public const string RIGHT = "Right";
    public const string FAST = "Fast";
    public const string MEDIUM_FAST = "MediumFast";
    public const string OFF_SPIN = "OffSpin";
    public const string LEG_SPIN = "LegSpin";

    public delegate void SELECT_PLAYERS(Play play, Batsman batsman, Bowler bowler);

    public enum Play
    {
        Batting,
        Bowling,
    }

    /// <param name="battingType">The hand with which he bats: <see cref="LEFT"/> or <see cref="RIGHT"/>.</param>
    public readonly record struct Batsman(string battingType);

    /// <param name="bowlingStyle">Such as <see cref="OFF_SPIN"/>.</param>
    /// <param name="bowlingType">The arm with which he bowls: <see cref="LEFT"/> or <see cref="RIGHT"/>.</param>
    /// <param name="bowlingSide">The side of the wicket from which he runs in.</param>
    public readonly record struct Bowler(string bowlingStyle, string bowlingType, string bowlingSide)
    {
        public BowlingType Kind => Enum.Parse<BowlingType>($"{bowlingType}Arm{bowlingStyle}");

        public BowlingSide Side => bowlingSide == LEFT ? BowlingSide.Left : BowlingSide.Right;
    }
}
