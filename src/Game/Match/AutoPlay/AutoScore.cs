using System.Globalization;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.AutoPlay;

/// <summary>
/// Plays innings without a ball being bowled: for overs that the player skips, for a career match while his batsman waits, and to
/// fill the card of a challenge. It also tells the computer batsmen what to aim for.
/// </summary>
public sealed partial class AutoScore : Component
{
    List<DefaultRunRate> defaultRunRates = [];

    /// <summary>Expected runs an over for a length of innings: drawn from a range that grows with the difficulty.</summary>
    public float GetDefaultRunRate(MatchOvers matchOvers, MatchManager.MatchDifficulty matchDifficulty) =>
        RateOf(matchOvers, matchDifficulty) is { } range ? Utility.Random(range.From, range.To) : 0;

    /// <summary>The middle of that range.</summary>
    public float GetUsualRunRate(MatchOvers matchOvers, MatchManager.MatchDifficulty matchDifficulty) =>
        RateOf(matchOvers, matchDifficulty) is { } range ? (range.From + range.To) / 2 : 0;

    /// <summary>Better batsmen score faster, better bowlers slow them down.</summary>
    public float GetPotentialRunRate(int battingRank, int bowlingRank, float defaultRunRate) =>
        defaultRunRate + (battingRank - bowlingRank) / 100f * defaultRunRate;

    /// <summary>What a chase needs.</summary>
    public float GetPotentialRunRate(int targetScore, int totalOvers) => (float)targetScore / totalOvers;

    public int GetTargetScore(float potentialRunRate, int overs) => (int)MathF.Ceiling(overs * potentialRunRate);

    /// <summary>Plays the rest of the innings (1) or five overs (2) into the scorecard. Returns false when there is nothing to play.</summary>
    public bool Fill(Score score, int mode)
    {
        int left = score.BallsRemaining;
        if (mode == AutoScoreHelper.FIVEOVERS_AUTOPLAY && left <= AutoScoreHelper.FiveOvers)
        {
            Host.Log.Warn($"Mode:{mode} cannot be used when balls remaining is {left}(<30)!");
            return false;
        }
        bool isCareerOpponent = Require<MatchManager>().IsMYCOpponentBatting();
        return new InningsSimulation(score).PlayOut(mode, isCareerOpponent);
    }

    /// <summary>Plays until this batsman would come in.</summary>
    public bool Fill(Score score, int mode, int playerId) => new InningsSimulation(score).PlayUntil(playerId);

    /// <summary>Plans the innings for the computer batsmen without touching the scorecard; null when nobody is left to bat.</summary>
    public PredictionResult? GenerateBatsmenScoreList(Score score) => BattingPlan.Predict(score);

    /// <summary>Invents the card of a side that is batting when a challenge begins.</summary>
    public void FillGivenTeamScore(Score score, GivenInnings given) =>
        new InventedCard(score).FillBatting(given.Runs, given.Balls, given.Wickets, given.Striker.Runs, given.NonStriker.Runs);

    /// <summary>Invents the card of a completed innings.</summary>
    public void FillGivenTargetScore(Score score, GivenInnings given) =>
        new InventedCard(score).FillCompleted(given.Runs, given.Balls, given.Wickets);

    protected override void OnCreate()
    {
        if (Host.Assets.Find("match/run-rates.csv") is { } path)
            defaultRunRates = [.. File.ReadLines(path).Skip(1).Select(DefaultRunRate.Read)];
    }

    DefaultRunRate? RateOf(MatchOvers overs, MatchManager.MatchDifficulty difficulty) =>
        defaultRunRates.Find(row => row.Overs == overs && row.Difficulty == difficulty);

    sealed record DefaultRunRate(MatchManager.MatchDifficulty Difficulty, MatchOvers Overs, float From, float To)
    {
        public static DefaultRunRate Read(string line)
        {
            string[] row = line.Split(',');
            return new(
                Enum.Parse<MatchManager.MatchDifficulty>(row[0]),
                Enum.Parse<MatchOvers>($"Overs_{row[1]}"),
                float.Parse(row[2], CultureInfo.InvariantCulture),
                float.Parse(row[3], CultureInfo.InvariantCulture)
            );
        }
    }
}
