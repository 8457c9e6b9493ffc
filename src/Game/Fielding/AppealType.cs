namespace Zorvanta.Game.Fielding;

/// <summary>What the fielders ask the umpire for.</summary>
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
