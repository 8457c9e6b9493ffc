using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Saving;

namespace Zorvanta.Game.Tests.Match;

public sealed class SavedMatchTests
{
    readonly MatchStateSaver saver = new();

    [Fact]
    public void Every_format_keeps_its_own_match_and_the_prompt_discards_only_its_own()
    {
        using var ground = new MatchGround();
        ground.PlayUntil(() => ground.Play.BallsBowled > 3);
        ground.Host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, GameData.PPL);
        ground.Match.Engine.Saving.SaveMatch();
        var saved = saver.LoadMatchState()!;
        Assert.Equal([GameData.QUICK_MATCH, GameData.PPL], saved.formats!.Select(entry => entry.id));

        saved.version = "v1";
        saver.SaveMatchState(saved);
        var prompt = ground.Host.Scenes.Add("prompt").Add<SavedGameChecker>();
        var answers = new List<string>();
        prompt.CheckSavedGames(() => answers.Add("yes"), () => answers.Add("no"));
        prompt.OnYes();
        Assert.Equal((true, false, 0), (prompt.IsShown, prompt.CanContinue, answers.Count));
        prompt.OnNo();
        Assert.Equal([GameData.QUICK_MATCH], saver.LoadMatchState()!.formats!.Select(entry => entry.id));
        prompt.CheckSavedGames(() => answers.Add("yes"), () => answers.Add("no"));
        Assert.Equal(["no", "no"], answers);
    }

    [Fact]
    public void A_match_of_other_teams_is_neither_resumed_nor_gives_its_elevens_away()
    {
        var first = new MatchGround(5);
        first.PlayUntil(() => first.Play.BallsBowled > 8);
        first.Host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "AUS");
        first.Host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "IND");
        first.Host.Preferences.Save();
        using var next = new MatchGround(5, data: first.Host.Data.Path);
        next.PlayUntil(() => next.Play.BallsBowled == 1);
        Assert.Equal(
            ("AUS", 0, 11),
            (next.Score.GetScore().GetBattingTeam().id, next.Score.BallsComplete, next.Score.GetScore().GetBattingTeam().players.Count)
        );
    }

    /// <summary>Innings of a length that no class knows are played over fifty overs, also after a resume.</summary>
    [Theory]
    [InlineData(30, 50, MatchOvers.Overs_50, 10)]
    [InlineData(15, 15, MatchOvers.Overs_15, 3)]
    public void An_innings_keeps_its_length(int chosen, int played, MatchOvers lengthClass, int quota)
    {
        var ground = new MatchGround(chosen);
        for (int starts = 0; starts < 2; starts++)
        {
            ground.PlayUntil(() => ground.Play.BallsBowled > 3);
            Assert.Equal(
                (played, lengthClass, quota),
                (ground.Score.TotalOvers, ground.Match.CurrentMatchOvers, ground.Score.GetScore().MaxBowlerOvers)
            );
            ground = new MatchGround(data: ground.Host.Data.Path);
        }
        ground.Dispose();
    }
}
