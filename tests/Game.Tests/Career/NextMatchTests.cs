/*
 * Checks which match the career page puts before the player: his side, the opponent, the match
 * type and the ground. Each test builds a career at some stage, opens a visit on it and reads the
 * visit's Match. Where a visit holds an Offer there is no match until OnTeamSelected names a side,
 * so the tests answer the offer first. Fixture strings such as COLK_1:TBD_0: carry the tournament,
 * with TBD for an opponent not known yet.
 */
using Zorvanta.Game.Career;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using static Zorvanta.Game.Tests.Career.Careers;

namespace Zorvanta.Game.Tests.Career;

public sealed class NextMatchTests
{
    readonly Host host = new(new() { Seed = 1 });

    CareerVisit Visit(MyCareerState career) => new(career, host.Preferences, isMatchSaved: false);

    [Fact]
    public void Every_stage_has_a_match_between_two_sides_of_its_level()
    {
        for (int number = 1; number <= 30; number++)
        {
            var visit = Visit(At(number));
            if (visit.Offer is { } offer)
                visit.OnTeamSelected(offer.Teams[0]);
            var (match, stage) = (visit.Match!, visit.Stage);
            // Two common ids mean that both sides belong to the level and that they differ, since
            // Intersect drops duplicates.
            Assert.Equal(2, TeamTypes.Teams(stage.TeamType).Intersect([match.MyTeamId, match.OppTeamId]).Count());
            Assert.Contains(match.MatchType, stage.AllMatchTypes);
            if (!stage.IsTournamentStage)
                continue;
            var opponents = FixtureList.Parse(visit.Career.curStageFixture).Entries.Select(fixture => fixture.Opponent).ToList();
            Assert.DoesNotContain(match.MyTeamId, opponents);
            // RemoveAll gives the number of knockout places and also takes them out of the list,
            // so the next assertion sees league opponents alone. The order of the two matters.
            Assert.Equal(stage.AllMatchTypes.Length - stage.LeagueMatchesCount, opponents.RemoveAll(team => team == "TBD"));
            // A series has one opponent throughout; in other tournaments each league match brings
            // a different one.
            Assert.Equal(
                (stage.LeagueMatchesCount, stage.IsSeriesStage ? 1 : opponents.Count),
                (opponents.Count, opponents.Distinct().Count())
            );
        }
    }

    [Fact]
    public void A_knockout_opponent_is_drawn_at_every_visit_from_those_not_met_lately()
    {
        const string fixtures = "COLK_1:VIBV_1:THUB_1:ELEA_1:TBD_0:TBD_0:";
        host.Preferences.Set(GameData.PREFS_LAST_PLAYED_OPPO, "ELEA");
        var career = At(2, fixtures).After("STREET", "LOCH", "ST_L4", isWon: true);
        // Forty visits give each possible opponent room to turn up. THUB and ELEA, the last two
        // met, must stay out, and so must his own LOCH.
        var drawn = Enumerable.Range(0, 40).Select(_ => Visit(career).Match!).ToList();
        Assert.Equal(["COLK", "COOH", "VIBV"], drawn.Select(match => match.OppTeamId).Distinct().Order());
        Assert.All(drawn, match => Assert.Equal(("ST_SF", "3", 4), (match.MatchType, match.StadiumId, match.PitchType)));
        // The draw is not written into the fixtures, which is why the next visit can draw anew.
        Assert.Equal(fixtures, career.curStageFixture);
    }

    [Fact]
    public void A_draw_ends_also_when_nobody_qualifies() =>
        Assert.Equal("B", new OpponentDraw(["A", "B"], myTeamId: "A", lastPlayedOppo: "B").GetRandomOpponent("B"));

    [Theory]
    [InlineData(10, "STATE", "AGRP")]
    [InlineData(23, "ODI", "IND")]
    public void After_a_league_he_plays_on_for_his_other_side(int stage, string teamType, string teamId)
    {
        var visit = Visit(At(stage, Fixtures("LLLLLL???", "COC")).After("BSL", "CHS", "BSL_L6", isWon: false));
        Assert.Equal((teamType, teamId, true), (visit.Match!.TeamType, visit.Match.MyTeamId, visit.CanChangeOpponent));
        Assert.Contains(visit.Match.MatchType, TeamTypes.ExtraMatchTypes(teamType));
    }

    [Fact]
    public void A_franchise_picks_him_also_when_he_left_without_answering()
    {
        var career = At(9).WithObjectivesMet().After("STATE", "AGRP", "FM", isWon: true);
        // This visit is dropped without an answer, and the same career is used again below.
        Assert.Single(Visit(career).Offer!.Teams);

        var again = Visit(career);
        Assert.Null(again.Match);
        again.OnTeamSelected(again.Offer!.Teams[0]);
        // The new side must follow STATE-AGRP: directly, which shows that the unanswered visit
        // added nothing.
        Assert.EndsWith($"STATE-AGRP:BSL-{again.Match!.MyTeamId}:", career.myTeamsIds);
    }

    [Theory]
    [InlineData(6, "WWWWWW", "IND", 1)]
    [InlineData(11, "WWWWWWWW", "AGRP", 0)]
    public void His_country_and_an_old_side_take_him_without_asking(int stage, string results, string side, int debut)
    {
        var visit = Visit(At(stage, Fixtures(results)).WithObjectivesMet());
        visit.Match!.WriteTo(host.Preferences);
        visit.WriteSetUp();
        Assert.Equal(side, host.Preferences.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, ""));
        // The default of -1 tells a value that was never written from a 0. IND is not among his
        // sides at stage 6 and makes a debut; AGRP has been one since stage 9 and does not.
        Assert.Equal(debut, host.Preferences.Get(GameData.PREFS_MYC_IS_DEBUT_MATCH, -1));
    }
}
