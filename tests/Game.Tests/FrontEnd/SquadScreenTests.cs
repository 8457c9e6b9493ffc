/*
 * Checks the rules for a playing eleven, both by calling ElevenRules on squads built from letters
 * and by pressing through the squad and dressing room screens with Menus. Squad turns a string
 * into players whose flags, skills and faces decide which rule is broken. The screen tests set the
 * teams or the match format before they open a scene, because the scene is built from them, and
 * then read the words shown or the XMLGamePlayers held by the scenes.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.FrontEnd;

public sealed class SquadScreenTests
{
    // A letter for each cricketer: Captain, Keeper, batsMan, Bowler, All-rounder. In lower case he is a foreigner. The bench comes after a
    // space.
    const string SoundEleven = "CKMMMMBBBBB";

    /// <summary>
    /// One below the threshold, the nearest a man can come to a skill without counting as having
    /// it.
    /// </summary>
    const float Unskilled = XMLGamePlayers.Player.Skilled - 1;

    /// <summary>
    /// Null stands for no complaint. In the second row the captain is the twelfth man, on the
    /// bench, and is not counted. CKMMMMMBBBB has four bowlers, one too few. Four small letters
    /// pass, and the fifth in CKmmmmbBBBB is one too many.
    /// </summary>
    [Theory]
    [InlineData(SoundEleven, SoundEleven, null)]
    [InlineData("MKMMMMBBBBB C", SoundEleven, "No Captain in US Playing XI!")]
    [InlineData("CCMMMMBBBBB", SoundEleven, "More than 1 Captain in US Playing XI is not allowed!")]
    [InlineData("CKKMMMBBBBB", SoundEleven, "More than 1 Wicket Keeper in US Playing XI!")]
    [InlineData("CKMMMMMBBBB", SoundEleven, "Minimum 5 Bowlers are required in US Playing XI!")]
    [InlineData("CKmmmmBBBBB", SoundEleven, null)]
    // The player has too many foreigners here, but both sides are checked for a keeper first.
    [InlineData("CKmmmmbBBBB", "CMMMMMBBBBB", "No Wicket Keeper in THEM Playing XI!")]
    [InlineData("CKmmmmbBBBB", SoundEleven, "More than 4 Foreign Players in US Playing XI. You can Swap Players to Change the squad.")]
    public void The_first_broken_rule_is_told(string mine, string theirs, string? complaint) =>
        Assert.Equal(complaint, ElevenRules.BeforeMatch(Squad("US", mine), Squad("THEM", theirs), GameData.PLC));

    [Theory]
    [InlineData("CKBBBBBBBBB", "Less Batsman in US Playing XI!")]
    [InlineData("CKABBBBBBBB", null)]
    public void Ten_bowlers_may_play_a_match_if_three_men_can_bat_but_never_pass_the_dressing_room(string players, string? beforeMatch)
    {
        // With the captain's bowling raised, both elevens have ten bowlers. In CKBBBBBBBBB only C
        // and K can bat; in CKABBBBBBBB the all-rounder is the third, which is enough before a
        // match but not in the dressing room.
        var squad = Squad("US", players);
        squad[0] = squad[0] with { bowlingSkill = XMLGamePlayers.Player.Skilled }; // the captain is the tenth who bowls
        Assert.Equal(beforeMatch, ElevenRules.BeforeMatch(squad, Squad("THEM", SoundEleven), GameData.QUICK_MATCH));
        Assert.Equal("Less Batsman in US Playing XI!", ElevenRules.InDressingRoom(squad));
    }

    [Fact]
    public void A_captain_who_is_swapped_onto_the_bench_is_missed_until_another_is_named()
    {
        var menus = new Menus().WithTeams("ODI", "IND", "AFG").Open(SceneNames.Squad);
        menus.Press("AFGHANISTAN", "player 5", "SWAP", "bench 0", "PLAY");
        Assert.Contains("No Captain in AFG Playing XI!", menus.Words);
        // Position 5 now holds the man from the bench, and he is the one made captain.
        menus.Press("OK", "player 5", "EDIT", "Captain", "SAVE");

        var squads = menus.Open(SceneNames.LoadingSquad).Host.Scenes.Require<XMLGamePlayers>();
        // Single throws unless exactly one man of the full squad is captain, so the flag must not
        // stay with the benched one as well.
        Assert.Equal("BARYALAI SARWARI", squads.GetMyOpponentFullSquad().Single(static player => player.isCaptain).name);
        Assert.Equal(SceneNames.Match, menus.Press("PLAY").Scene);
    }

    [Fact]
    public void An_edit_needs_a_name_and_a_whole_shirt_number_and_is_dropped_by_going_back()
    {
        var menus = new Menus().WithTeams("ODI", "AFG", "IND").Open(SceneNames.Squad).Press("player 0", "EDIT");
        Assert.False(menus.Type("NAME", " ").CanPress("SAVE"));
        // The name is made valid first, so that only the shirt number can be what blocks SAVE.
        Assert.False(menus.Type("NAME", "Nobody").Type("JERSEY NUMBER", "x").CanPress("SAVE"));
        // The old name is back on the screen, so what was typed never reached the squad.
        Assert.Contains("OMID BALKHI", menus.Hit(Key.Escape).Words);

        menus.Press("player 0", "EDIT").Type("JERSEY NUMBER", "99").Press("Bats 1", "SAVE");
        var saved = menus.Host.Scenes.Require<XMLGamePlayers>().GetMyCurrentTeamPlayers()[0];
        Assert.Equal((99, "Left"), (saved.jerseyNum, saved.battingStyle));
    }

    [Fact]
    public void A_test_player_has_no_number_and_can_be_saved_all_the_same()
    {
        var menus = new Menus().WithTeams("TEST", "IND", "AUS").Open(SceneNames.Squad).Press("player 0", "EDIT");
        Assert.False(menus.CanPress("JERSEY NUMBER"));
        Assert.Contains("W. G.", menus.Type("NAME", "W. G.").Press("SAVE").Words);
    }

    [Fact]
    public void The_dressing_room_remembers_its_team_and_lets_an_all_rounder_keep_wicket()
    {
        // The career format is stored first, so the QUICK_MATCH read after SELECT must have been
        // written by the dressing room.
        var menus = new Menus { [GameData.PREFS_MATCH_FORMAT] = GameData.MY_CAREER_MATCH };
        Assert.Contains("INDIA", menus.Open(SceneNames.LoadingDressingRoom).Wait(2).Words);
        // Going one team type back and one forward does not return to India but ends on AFG, and
        // that is the team remembered.
        menus.Press("team type less", "team type more", "SELECT");
        Assert.Equal(
            ("AFG", GameData.QUICK_MATCH),
            (menus.Text(GameData.PREFS_DRESSINGROOM_LAST_SEL_TEAM), menus[GameData.PREFS_MATCH_FORMAT])
        );
        const string bowler = "player 7";
        const string allRounder = "player 4";
        Assert.False(menus.Press(bowler, "EDIT").CanPress("Wicket-keeper"));
        Assert.True(menus.Press("BACK", allRounder, "EDIT").CanPress("Wicket-keeper"));
    }

    /// <summary>
    /// The order of the letters is kept, so the first letter is player 0. The space is dropped: a
    /// man is on the bench merely by coming after the eleventh. Captain and keeper need a capital
    /// letter.
    /// </summary>
    static List<XMLGamePlayers.Player> Squad(string teamId, string letters) =>
        [
            .. letters
                .Where(char.IsLetter)
                .Select(letter => new XMLGamePlayers.Player
                {
                    teamId = teamId,
                    faceId = char.IsUpper(letter) ? "IND_3_001" : "AUS_1_001",
                    isCaptain = letter == 'C',
                    isWicketKeeper = letter == 'K',
                    battingSkill = letter is 'B' or 'b' ? Unskilled : XMLGamePlayers.Player.Skilled,
                    bowlingSkill = letter is 'B' or 'b' or 'A' ? XMLGamePlayers.Player.Skilled : Unskilled,
                }),
        ];
}
