using Zorvanta.Game.Foundation;
using static Zorvanta.Game.Career.Rules.TeamTypes;

namespace Zorvanta.Game.Career.Rules;

/// <summary>Decides for which side the batsman plays next, against whom, and where.</summary>
sealed class MatchPlanner(MyCareerState career, StageProgress progress, string lastPlayedOppo)
{
    // The grounds of street, school and club have a rough pitch.
    const int RoughPitch = 4;
    static readonly string[] roughGrounds = ["3", "12", "13"];

    static readonly string[] debutStages = ["U19_P", "BSL_TP", "PPL_TP", "PLC_TP", "ODIS_TP"];

    CareerStage Stage => progress.Stage;

    /// <summary>The kind of side that plays the next match.</summary>
    public string TeamType => progress.IsTournamentComplete ? Stage.ExtraTeamType : Stage.TeamType;

    /// <summary>Whether he is given his cap before the match.</summary>
    public bool IsDebutMatch => progress.IsPromoted && debutStages.Contains(Stage.Id);

    /// <summary>His side for the next match; null if he has to choose one. Only a side that plays at that level counts.</summary>
    public string? FindSide()
    {
        if (!IsNationalTeamType(TeamType) && IsTeamTypeContainsTeamId(career.myCurTeamId, TeamType))
            return career.myCurTeamId;
        return IsFranchise(TeamType) ? null : SideOffer.GetMyTeamForTeamType(career, TeamType);
    }

    /// <summary>Plans the next match. A tournament in which he hasn't played yet gets new fixtures, which go into the record.</summary>
    public NextMatch ConfigureNextMatchForMyTeam(string myTeamId)
    {
        var draw = DrawFor(myTeamId);
        if (Stage.IsTournamentStage && !progress.IsTournamentComplete)
            return ConfigTournamentMatch(myTeamId, draw);
        return ConfigureRandomMatch(myTeamId, draw, Stage.IsTournamentStage ? ExtraMatchTypes(TeamType) : Stage.AllMatchTypes);
    }

    public NextMatch WithOtherOpponent(NextMatch match) =>
        match with
        {
            OppTeamId = DrawFor(match.MyTeamId).GetRandomOpponent(match.OppTeamId),
        };

    NextMatch ConfigureRandomMatch(string myTeamId, OpponentDraw draw, string[] matchTypes) =>
        Arrange(myTeamId, draw.GetRandomPartner(), Utility.AnyOf(matchTypes), Utility.AnyOf(Stage.Overs));

    NextMatch ConfigTournamentMatch(string myTeamId, OpponentDraw draw)
    {
        var fixtures = FixtureList.Parse(career.curStageFixture);
        if (IsFreshTournament(fixtures))
        {
            fixtures = Stage.IsSeriesStage
                ? FixtureList.GenerateFixturesForSeries(Stage, myTeamId)
                : FixtureList.GenerateLeagueFixturesForTournament(Stage, myTeamId);
            career.curStageFixture = fixtures.ToString();
        }

        // The record keeps its open slot, so the opponent of a knockout match is drawn again at every visit.
        int next = fixtures.NextIndex;
        if (fixtures.Entries[next].IsUndecided)
            fixtures = fixtures.WithNext(new(draw.GetFreshPartnerForKnockout(fixtures)));
        return Arrange(myTeamId, fixtures.Entries[next].Opponent, Stage.AllMatchTypes[next], Stage.Overs[0]) with { Fixtures = fixtures };
    }

    bool IsFreshTournament(FixtureList fixtures) =>
        fixtures.Entries.Count != Stage.AllMatchTypes.Length
        || !IsTeamTypeContainsTeamId(fixtures.Entries[0].Opponent, TeamType)
        || !Stage.AllMatchTypes.Contains(career.lastPlayedMatchType);

    NextMatch Arrange(string myTeamId, string opponent, string matchType, int overs)
    {
        string stadium = Utility.AnyOf(Stadiums(TeamType));
        return new()
        {
            TeamType = TeamType,
            MyTeamId = myTeamId,
            OppTeamId = opponent,
            MatchType = matchType,
            Overs = IsFranchise(TeamType) ? 20 : overs,
            Difficulty = Stage.Difficulty,
            StadiumId = stadium,
            PitchType = roughGrounds.Contains(stadium) ? RoughPitch : Utility.AnyOf(GameData.ODI_PITCH_TYPES),
            MatchTime = Utility.AnyOf(GameData.MYCAREER_TIME),
        };
    }

    OpponentDraw DrawFor(string myTeamId) => new(Teams(TeamType), myTeamId, lastPlayedOppo);
}
