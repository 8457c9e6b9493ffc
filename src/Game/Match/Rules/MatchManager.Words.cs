namespace Zorvanta.Game.Match.Rules;

// The words in which everybody on the ground speaks with the match engine. Keep their numbers: they are saved and sent.
public sealed partial class MatchManager
{
    /// <summary>The states of a ball. It remembers all that it went through.</summary>
    public enum State
    {
        Ready,
        BallDelivered,
        BallPlayed,

        /// <summary>A fielder holds the ball. He may have caught it, or picked it up from the ground.</summary>
        BallCaught,

        Bowled,
        StumpHit,
        Boundary,
        Sixer,
        Out,
        NotOut,
        LBW_BodyHit,
        OverComplete,
    }

    public enum GameStatus
    {
        GameNotStarted,
        GameStarted,
        GameEnded,
    }

    /// <summary>The preferences count difficulties from 1, the match engine from 0.</summary>
    public enum MatchDifficulty
    {
        Easy,
        Medium,
        Hard,
    }
}
