/*
 * Runs a match to a given point and checks which ceremony is staged, for which team, with which
 * cup and for how long. MatchOf returns a ground on which the opening scene has just begun, and
 * Hold starts the closing ceremony there and sums it up as text and seconds. Preferences that the
 * ceremony depends on may be set between these two calls. The debut test builds its own ground
 * instead, because its preferences have to be there before the first scene is chosen.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Presentation.Commentary;
using Zorvanta.Game.Presentation.CutScenes.Ceremonies;
using static Zorvanta.Game.Foundation.GameData;

namespace Zorvanta.Game.Tests.Presentation;

public class CeremonyTests
{
    const string Tie = "";

    // The player's side is India.
    [Theory]
    [InlineData(PLC, "PLC", "", true, "IND", "CupCelebration IND plc_cup", 15)]
    [InlineData(BSL, "BSL", "", true, "AUS", "CupCelebration_V2 AUS bsl_cup", 15)]
    [InlineData(WORLD_CUP_50, "ODI", "", true, Tie, "CupCelebration AUS wc_cup", 15)]
    [InlineData(WORLD_CUP_50, "ODI", "WC_SF", false, "AUS", "", 0)]
    [InlineData(MY_CAREER_MATCH, "STREET", "ST_F", true, "IND", "CupCelebration_LiftPlayer IND street_cup", 5)]
    [InlineData(MY_CAREER_MATCH, "ODI", "WC_SF", false, "AUS", "DressingRoomSad IND", 5)]
    [InlineData(MY_CAREER_MATCH, "ODI", "WC_SF", false, "IND", "", 0)]
    [InlineData(MY_CAREER_MATCH, "ODI", "ILF", false, "AUS", "", 0)]
    public void A_match_ends_with_the_right_ceremony(
        int format,
        string teamType,
        string round,
        bool isFinal,
        string winner,
        string shown,
        float seconds
    )
    {
        using var ground = MatchOf(format);
        ground.Host.Preferences.Set(PREFS_LAST_SEL_PLAYER_TEAM_TYPE, teamType);
        ground.Host.Preferences.Set(S_MYCAREER_MATCHTYPE, round);
        Assert.Equal((shown, seconds), Hold(ground, winner, isFinal));
        // Particles go with the 15-second celebrations. The street cup, at 5 seconds, must leave
        // none behind.
        Assert.Equal(seconds == 15, ground.Host.View.Particles.Count > 0);
        // The dressing room is the one setting here that needs the indoor ground, so Indoors has
        // to stay null for cup scenes and when nothing is shown.
        Assert.Equal(shown.StartsWith("Dressing", StringComparison.Ordinal), GroundLoader.Of(ground.Host).Indoors != null);
    }

    [Theory]
    [InlineData(2, 0, "AUS", "CupCelebration IND school_cup")]
    [InlineData(0, 2, "IND", "CupCelebration AUS school_cup")]
    [InlineData(1, 0, "AUS", "")]
    [InlineData(1, 1, Tie, "")]
    public void A_series_goes_to_the_side_with_more_wins_and_a_level_one_to_nobody(int wins, int losses, string winner, string shown)
    {
        using var ground = MatchOf(ODI_SERIES);
        // The stored score and the winner given to Hold count together. At 2-0 a win for AUS still
        // leaves IND ahead by 2-1, but at 1-0 it makes the series level at 1-1, and no scene is
        // played.
        Competition.NoteSeriesScore(ground.Host.Preferences, 3, wins, losses);
        Assert.Equal(shown, Hold(ground, winner, isFinal: true).Shown);
    }

    [Fact]
    public void A_debut_opens_with_the_cap_and_the_intro_finds_the_stage_cleared()
    {
        using var ground = new SceneGround(chosen =>
        {
            chosen.Set(PREFS_MATCH_FORMAT, MY_CAREER_MATCH);
            chosen.Set(PREFS_MYC_IS_DEBUT_MATCH, 1);
            chosen.Set(S_MYCAREER_BATTINGPOS, 6);
        });
        ground.PlayUntil(() => ground.Runner.Playing != null);
        var men = ground.Find<CeremonySet>().Cast!.Men;
        Assert.Equal(ground.Find<MatchManager>().GetCareerBatsmanId(), men[0].Player.id);
        Assert.True(men[1].Player.isCaptain);
        // Eleven men in all: the debutant is bareheaded, the captain beside him wears a sun hat,
        // and the other nine wear caps.
        Assert.Equal([Headgear.None, Headgear.SunHat, .. Enumerable.Repeat(Headgear.Cap, 9)], men.Select(man => man.Headgear));

        ground.PlayTo(7.4f);
        Assert.Equal("CapPresentation", ground.Runner.Playing!.Name);
        ground.PlayUntil(() => ground.Runner.Playing?.Name == "MatchIntro");
        Assert.Null(ground.Find<CeremonySet>().Cast);
    }

    [Fact]
    public void Everybody_who_speaks_has_a_costume_and_the_toss_wears_the_presentations()
    {
        using var ground = MatchOf(PLC);
        var speakers = ground.Find<CommentaryChar>();
        // Walks the whole enum, so a Figure added without a costume fails here.
        Assert.All(Enum.GetValues<CommentaryChar.Figure>(), figure =>
            Assert.NotNull(Studio.Of(ground.Host).Costumes.Find(speakers.CostumeOf(figure)))
        );
        Assert.Equal("tosspresentationcostumes/gen/pc_char2", speakers.CostumeOf(CommentaryChar.Figure.toss_char1));
    }

    /// <summary>
    /// The caller owns the ground and has to dispose of it.
    /// </summary>
    static SceneGround MatchOf(int format)
    {
        var ground = new SceneGround(chosen => chosen.Set(PREFS_MATCH_FORMAT, format));
        ground.PlayUntil(() => ground.Runner.Playing != null);
        return ground;
    }

    // The scene, its people and cup, and its seconds.
    static (string Shown, float Seconds) Hold(SceneGround ground, string winner, bool isFinal)
    {
        int calls = 0;
        var side = new XMLGamePlayers.Team { id = winner };
        ground.Find<PresentationCeremonyCutScene>().StartPresentationCeremony(side, default, new(), isFinal, () => calls++);
        // The opening scene was still playing before the call and no frame has run since, so null
        // means that the ceremony ended it and staged nothing. The callback must then have come at
        // once, or the match would wait for ever.
        if (ground.Runner.Playing is not { } scene)
        {
            Assert.Equal(1, calls);
            return ("", 0);
        }
        ground.PlayUntil(() => calls == 1);
        // The cast is still set when the callback comes, which is why it can be read after the
        // scene.
        var set = ground.Find<CeremonySet>();
        Assert.True(set.Cast!.Men[0].Player.isCaptain);
        // Trim drops the space left over when there is no cup, as in "DressingRoomSad IND".
        // Rounding to whole seconds lets the tests compare exactly.
        return ($"{scene.Name} {set.Cast.Team.id} {set.Cup}".Trim(), MathF.Round(ground.Runner.Age));
    }
}
