namespace Zorvanta.Game.Career.Rules;

/// <summary>How far the batsman is on the ladder when he comes to his page.</summary>
/// <param name="Done">What counts towards this stage: his totals beyond the objectives of the earlier ones.</param>
/// <param name="IsPromoted">Whether he has just reached this stage.</param>
sealed record StageProgress(CareerStage Stage, ObjectiveCounts Done, TournamentStanding Tournament, bool IsPromoted)
{
    public bool IsTournamentComplete => Tournament != TournamentStanding.Open;

    /// <summary>From 0 to 1: the mean of the objectives, of which a tournament is one.</summary>
    public float Overall
    {
        get
        {
            var goal = Stage.Objectives;
            float sum =
                Share(Done.Runs, goal.Runs)
                + Share(Done.Sixes, goal.Sixes)
                + Share(Done.Fours, goal.Fours)
                + Share(Done.Awards, goal.Awards);
            return Stage.IsTournamentStage ? (sum + (IsTournamentComplete ? 1 : 0)) / 5 : sum / 4;
        }
    }

    public static float Share(int done, int goal) => Math.Clamp((float)done / goal, 0, 1);

    /// <summary>
    /// Brings the record's stage, captaincy and counts up to date. He climbs at most one stage at a time, and none during an unfinished
    /// match or after his farewell.
    /// </summary>
    /// <param name="steppedDownAt">The stage whose captaincy he has given up, if any.</param>
    public static StageProgress UpdateStageDetails(MyCareerState career, bool isMatchInProgress, int steppedDownAt = 0)
    {
        var before = CareerStage.Of(career);
        var totals = ObjectiveCounts.Of(career);
        var tournament = FixtureList.Parse(career.curStageFixture).StateIn(before);
        bool isHeld =
            isMatchInProgress || career.is_retired_match_over || (before.IsTournamentStage && tournament == TournamentStanding.Open);
        int highest = isHeld ? before.Number : before.Number + 1;
        var stage = new CareerStage(1);
        while (stage.Number < highest && totals.Reaches(stage.CumulativeObjectives))
            stage = new(stage.Number + 1);

        // The old results would look like those of the new stage's tournament.
        if (stage != before)
        {
            career.curStageFixture = "";
            tournament = TournamentStanding.Open;
        }

        var done = totals - stage.CumulativeObjectives + stage.Objectives;
        career.stage = stage.Number;
        career.is_captain = stage.IsCaptainStage && tournament != TournamentStanding.KnockedOut && stage.Number != steppedDownAt;
        (career.curStage_runs_scored, career.curStage_sixes, career.curStage_fours, career.curStage_momawards) = done;
        return new(stage, done, tournament, IsPromoted: stage.Number > before.Number);
    }
}
