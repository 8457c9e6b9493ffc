/*
 * Lists the grounds for an appeal; an unset value reads as bowled.
 */
namespace Zorvanta.Game.Fielding;

public partial class Fielder
{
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
}
