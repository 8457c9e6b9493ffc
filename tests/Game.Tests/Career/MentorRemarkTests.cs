/*
 * Checks who speaks to the player on the career page after a match, and with which kind of
 * message. Each test shapes a career with the helpers from Careers, and Heard builds a visit from
 * it and returns the speaker's title and message code, or an empty string when nobody speaks.
 * Visits of one test share the preferences of one host, so what one visit leaves there affects the
 * next.
 */
using Zorvanta.Game.Career;
using Zorvanta.Game.Career.Story;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using static Zorvanta.Game.Tests.Career.Careers;

namespace Zorvanta.Game.Tests.Career;

public sealed class MentorRemarkTests
{
    readonly Host host = new(new() { Seed = 1 });

    CareerVisit Visit(MyCareerState career) => new(career, host.Preferences, isMatchSaved: false);

    string Heard(MyCareerState career, bool hasPhoto = false)
    {
        var visit = Visit(career);
        var headline = Headline.ForWonFinal(career, visit.Progress);
        // A photo counts only together with a headline, so hasPhoto has no effect where the paper
        // has nothing to print.
        if (visit.ChooseRemark(headline, hasPhoto && headline != null) is not { } remark)
            return "";
        Assert.NotEmpty(remark.ChooseMessage(host.Assets));
        return $"{remark.Title} {remark.Code}";
    }

    [Theory]
    [InlineData(2, "STREET", "ST_L1", false, 4, 1, "FRIEND FN")]
    [InlineData(2, "STREET", "ST_L1", true, 50, 1, "FRIEND FP")]
    [InlineData(5, "CLUB", "CM", false, 40, 100, "CLUB COACH CN")]
    [InlineData(5, "CLUB", "CM", false, 40, 1, "")]
    [InlineData(5, "CLUB", "CM", true, 4, 100, "")]
    [InlineData(13, "PLC", "PLC_L1", true, 80, 1, "MANAGER MP")]
    [InlineData(16, "ODI", "ODI_L1", false, 9, 1, "COACH CN")]
    public void His_mentor_judges_the_last_match(int stage, string type, string match, bool isWon, int runs, int timesOut, string heard)
    {
        var career = At(stage).After(type, "", match, isWon);
        (career.last5InningsInfo.last5InningsScore[4], career.times_out) = (runs, timesOut);
        Assert.Equal(heard, Heard(career));
    }

    [Fact]
    public void A_friend_is_there_to_praise_the_very_first_fifty()
    {
        var career = At(1).After("STREET", "LOCH", "FM", isWon: true);
        career.matches_played = 1;
        career.last5InningsInfo.last5InningsScore = [50, -1, -1, -1, -1];
        Assert.Equal("FRIEND FP", Heard(career));
    }

    [Fact]
    public void The_captaincy_is_given_and_taken_with_a_word()
    {
        var promoted = At(1).WithObjectivesMet().After("STREET", "LOCH", "FM", isWon: true);
        promoted.matches_played = 9;
        Assert.Equal("FRIEND FCG", Heard(promoted));
        // Six losses with three fixtures open is the record that costs him the captaincy.
        Assert.Equal("MANAGER MCT", Heard(At(10, Fixtures("LLLLLL???")).After("BSL", "CHS", "BSL_L6", isWon: false)));
    }

    [Fact]
    public void The_paper_speaks_alone_of_a_district_final_and_with_Dad_of_a_junior_World_Cup()
    {
        var district = At(4, Fixtures("WWWWWW")).WithObjectivesMet().After("SCHOOL", "NRS", "DT_F", isWon: true);
        // The headline is asked for directly, because Heard returns only the mentor's part and
        // would hide it.
        Assert.Equal(
            "OUR CITY BOY RAVI IMPRESSES IN DISTRICT TOURNAMENT!",
            Headline.ForWonFinal(district, Visit(district).Progress)!.Title
        );
        Assert.Equal("", Heard(At(4, Fixtures("WWWWWW")).After("SCHOOL", "NRS", "DT_F", isWon: true), hasPhoto: true));
        Assert.Equal("DAD PP", Heard(At(8, Fixtures("WWWWWW")).After("U19", "IND", "U19T_F", isWon: true), hasPhoto: true));
    }

    [Theory]
    [InlineData(GameData.MYCAREER_RETIRED, "COACH RTA")]
    [InlineData(GameData.MYCAREER_GAVEUP_CAPTAIN, "")]
    public void The_coach_answers_once_to_a_retirement_though_he_has_spoken_of_the_match(int announcement, string heard)
    {
        var career = At(35).After("ODI", "IND", "FM", isWon: true);
        // This marks the mentor's word on the match as spoken, so whatever is heard below answers
        // the announcement.
        host.Preferences.Set(GameData.PREFS_MYC_CHARPOPUP_SHOWN, 1);
        var visit = Visit(career);
        visit.Announce(announcement, visit.Match!);
        host.Preferences.Set(GameData.PREFS_RTM_ANN, 1);
        // Both calls build a new visit from the same career. The second stays empty only if the
        // answer is remembered outside the visit.
        Assert.Equal((heard, ""), (Heard(career), Heard(career)));
        Assert.Equal(announcement == GameData.MYCAREER_RETIRED, career.is_captain);
    }
}
