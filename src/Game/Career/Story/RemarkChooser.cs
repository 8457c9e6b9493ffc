using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Story;

/// <summary>Chooses who speaks to the batsman when he comes home from a match, and about what.</summary>
sealed class RemarkChooser(MyCareerState career, StageProgress progress)
{
    // His parents ignore the newspaper before the first of these stages, and his father isn't convinced before the second.
    const int FirstStageNoticed = 8;
    const int FirstStageOfPride = 16;

    const int LastStageOfCongratulations = 25;
    const int MatchesBeforeCriticism = 5;

    // Runs in the last match, or in the last five together, that bring praise after a win.
    const int RunsPraised = 50;
    const int RecentRunsPraised = 200;

    // After a defeat, so few runs or so low an average bring criticism.
    const int RunsCriticised = 9;
    const float LeastAverage = 25;

    // In percent: how often his parents worry when nobody else has anything to say.
    const int ChanceOfWorry = 60;

    string TeamType => career.lastPlayedTeamType;

    int LastScore => BattingFigures.LastInnings(career).Runs;

    /// <param name="headline">What the newspaper would print about his last match.</param>
    /// <param name="isNewsOpen">Whether the newspaper has printed it.</param>
    public Remark? ConfigurePopupMsg(Headline? headline, bool isNewsOpen)
    {
        if (career.matches_played == 0 || TeamType == "" || headline?.Stage.Number < FirstStageNoticed)
            return null;
        if (isNewsOpen)
            return new(headline?.Stage.Number < FirstStageOfPride ? Speaker.DAD_WORRIED : ProudParent(), Remark.PARENTS_POSITIVE);
        if (progress.Tournament == TournamentStanding.KnockedOut && MatchTypes.IsTournamentFixture(career.lastPlayedMatchType))
            return Remark.FromMentor(progress.Stage.TeamType, Remark.CaptaincyTaken);
        if (progress is { IsPromoted: true, Stage: { IsCaptainStage: true, Number: <= LastStageOfCongratulations } })
            return Remark.FromMentor(progress.Stage.TeamType, Remark.CaptaincyGiven);
        return Feedback();
    }

    Remark? Feedback()
    {
        if (career.lastMatchWon && MatchTypes.IsFinal(career.lastPlayedMatchType) && TeamType is not ("STREET" or "SCHOOL" or "CLUB"))
            return new(ProudParent(), Remark.PARENTS_POSITIVE);
        if (IsOutOfForm())
            return Remark.FromMentor(TeamType, Remark.Negative);
        if (career.lastMatchWon && (LastScore >= RunsPraised || career.last5InningsInfo.last5InningsScore.Sum() >= RecentRunsPraised))
            return Remark.FromMentor(TeamType, Remark.Positive);
        if (TeamType is "STREET" or "SCHOOL" && LooksRandom.Chance(ChanceOfWorry))
            return new(LooksRandom.Chance(50) ? Speaker.DAD_WORRIED : Speaker.MOM_WORRIED, Remark.PARENTS_NEGATIVE);
        return null;
    }

    // On the street, his average doesn't count.
    bool IsOutOfForm() =>
        !career.lastMatchWon
        && career.matches_played >= MatchesBeforeCriticism
        && (LastScore <= RunsCriticised || (TeamType != "STREET" && BattingFigures.Average(career) < LeastAverage));

    static Speaker ProudParent() => LooksRandom.Chance(50) ? Speaker.DAD_PROUD : Speaker.MOM_PROUD;
}
