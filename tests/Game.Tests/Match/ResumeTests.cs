/*
 * Compares a match played without a break to the same match cut off many times, and expects the
 * same result, the same cards and one counted match. Both grounds get the same seed and settings,
 * so any difference comes from saving and resuming. PlayWithCuts restarts the second ground after
 * random stretches of play, and Describe turns each ended match into text that can be compared.
 * Differences are returned as faults to ManyMatches, together with the list of cuts that led to
 * them.
 */
using System.Text.Json;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Pause;

namespace Zorvanta.Game.Tests.Match;

public sealed class ResumeTests
{
    /// <summary>
    /// System.Text.Json leaves fields out unless told otherwise, and values that are left out could
    /// differ unnoticed.
    /// </summary>
    static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    [Fact]
    public void A_match_that_is_cut_off_again_and_again_ends_as_if_it_never_was() => ManyMatches.Play(20, seed =>
        {
            // The seed varies the settings as well as the play: seed 10 gives five overs with the
            // player batting on the beach, seed 9 two overs with the opponent batting and no
            // beach.
            int overs = seed % 10 == 0 ? 5 : 2;
            bool playerBats = seed % 3 > 0;
            bool isBeach = seed % 2 == 0;
            using var whole = new MatchGround(overs, seed, playerBats: playerBats, isBeach: isBeach);
            whole.PlayOut();
            var (cut, cuts) = PlayWithCuts(new MatchGround(overs, seed, playerBats: playerBats, isBeach: isBeach), overs, seed);

            var faults = new List<string>();
            if (Describe(cut) != Describe(whole))
                faults.Add($"{string.Join(", ", cuts)}:\n{Describe(whole)}\n{Describe(cut)}");
            // Equal cards do not show this: a match that books its result again after a restart
            // would have the right score and a count of 2.
            int counted = cut.Host.Preferences.Get(GameData.S_MATCHES_PLAYED, 0);
            if (counted != 1)
                faults.Add($"it counts {counted} times");
            cut.Dispose();
            return faults;
        });

    /// <summary>Plays to the end, but starts the game anew up to a hundred times, as if it had crashed or the player had left.</summary>
    static (MatchGround Last, List<string> Cuts) PlayWithCuts(MatchGround ground, int overs, int seed)
    {
        // The cuts have their own generator, seeded alike, so a seed that fails can be repeated
        // with the same cuts.
        var random = new Random(seed);
        var cuts = new List<string>();
        // After a hundred cuts the loop gives up and returns a match that may still be unfinished.
        // The caller owns the returned ground and disposes of it.
        while (cuts.Count < 100)
        {
            ground.PlayFrames(random.Next(20, 700));
            if (ground.Result.IsOpen)
                break;
            // The match is left through the menu only while an innings is under way; at other
            // times the cut counts as a crash. The draw comes first, so it is made whatever the
            // status.
            bool leaves = random.Next(2) == 0 && ground.Match.CurrentGameStatus == MatchManager.GameStatus.GameStarted;
            cuts.Add(
                $"{(leaves ? "left" : "crashed")} at ball {ground.Score.BallsComplete} of innings {ground.Score.Innings} ({string.Join(' ', ground.Match.States)})"
            );
            if (leaves)
            {
                // Only leaving goes through the pause menu and its save. A crash goes straight to
                // the restart, with whatever had been saved by then.
                ground.Match.OnPause();
                ground.Host.Scenes.Find<PauseMenu>()!.SaveAndExit();
            }
            ground = ground.Restarted();
        }
        return (ground, cuts);
    }

    /// <summary>
    /// Teams are sorted by id so that their order cannot make a difference. Players without a part
    /// in the match are left out, but a batsman who is out without facing a ball stays in.
    /// </summary>
    static string Describe(MatchGround ground) =>
        ground.Result.Info
        + JsonSerializer.Serialize(
            ground
                .Score.GetScore()
                .GetTeams()
                .Values.OrderBy(team => team.team.id)
                .Select(team => new
                {
                    team.extras,
                    team.totalRunsSecured,
                    team.totalWicketsLost,
                    Batting = team
                        .batsmenScore.Values.Where(card => card.balls > 0 || card.isOut)
                        .Select(card => new
                        {
                            card.id,
                            card.runs,
                            card.balls,
                            card.fours,
                            card.fifties,
                            card.wicketBy,
                        }),
                    Bowling = team
                        .bowlersInfo.Values.Where(card => card.overs > 0 || card.balls > 0)
                        .Select(card => new
                        {
                            card.id,
                            card.overs,
                            card.balls,
                            card.runs,
                            card.wickets,
                            card.maidens,
                        }),
                }),
            format
        );
}
