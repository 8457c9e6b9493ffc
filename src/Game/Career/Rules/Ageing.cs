using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Rules;

/// <summary>What the batsman's age lets him announce to the press, and what it forces him to announce.</summary>
static class Ageing
{
    public const int StepDownAge = 30;

    public static bool IsOldEnoughToStepDown(CareerStage stage) => stage.Age >= StepDownAge;

    public static bool IsOldEnoughToRetire(CareerStage stage) => stage.Age >= GameData.AGE_RETIREMENT;

    /// <param name="teamType">The kind of side for which he plays next. Only an international can retire.</param>
    public static Retirement CheckRetirementEligibility(MyCareerState career, string teamType, bool isAnnounced)
    {
        var stage = CareerStage.Of(career);
        if (!IsOldEnoughToRetire(stage))
            return Retirement.NotYet;
        if (career.is_retired_match_over)
            return Retirement.Over;
        if (isAnnounced)
            return Retirement.Announced;
        if (teamType != "ODI")
            return Retirement.NotYet;
        return stage.Age >= GameData.AGE_FORCED_RETIREMENT ? Retirement.Forced : Retirement.Possible;
    }
}
