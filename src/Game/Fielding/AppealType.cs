namespace Zorvanta.Game.Fielding;

/// <summary>The dismissal that the fielders appeal for.</summary>
public enum AppealType
{
    bowled,
    lbw,
    runout_upper,
    runout_lower,
    nick,
    stumphit,
    caught,
}
