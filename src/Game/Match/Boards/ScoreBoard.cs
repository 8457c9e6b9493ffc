/*
 * Turns a team's scores into the texts of a batting card and tracks whether the card is open. A
 * caller uses Reset, then Initialize, then Show with a callback. The button and the countdown,
 * which OnFrame watches, both close the card through OnOK, and that runs the callback.
 */
using System.Globalization;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Boards;

/// <summary>One team's batting card, shown after every over and innings until the player closes it.</summary>
public sealed partial class ScoreBoard : Component
{
    public delegate void SCOREBOARD_DISPLAY_COMPLETE_CALLBACK();

    readonly List<ScoreBoardItem> scoreBoardItems = [];
    readonly Countdown countdown = new();
    SCOREBOARD_DISPLAY_COMPLETE_CALLBACK? scoreDisplayCallback;
    string teamId = "";

    public bool IsShown { get; private set; }
    public string Innings { get; private set; } = "";
    public string Country { get; private set; } = "";
    public string Flag { get; private set; } = "";

    /// <summary>"154-6 (20.0)".</summary>
    public string Score { get; private set; } = "";

    public string Total { get; private set; } = "";
    public string Extras { get; private set; } = "";

    /// <summary>
    /// This is the live list, not a copy: Reset empties it for whoever holds it.
    /// </summary>
    public IReadOnlyList<ScoreBoardItem> Items => scoreBoardItems;

    public void Reset()
    {
        scoreBoardItems.Clear();
        (Innings, Country, Flag) = ("", "", "");
        tabs = [];
        SetTotal(0, 0, 0);
    }

    /// <param name="innings">1 or 2.</param>
    public void Initialize(Score.Team team, int innings)
    {
        // Rows are added to those already there, so without a Reset before it the batsmen would be
        // listed twice.
        foreach (var card in team.batsmenScore.Values)
            scoreBoardItems.Add(ScoreBoardItem.Of(card));
        var extras = team.extras;
        int given = extras.byes + extras.legByes + extras.wide + extras.noBall;
        Extras = $"{given} ([B]{extras.byes}, [LB]{extras.legByes}, [W]{extras.wide}, [NB]{extras.noBall})";
        var cards = team.batsmenScore.Values;
        // The total is worked out from the cards: 150 runs off the bat and 4 extras make 154.
        // Overs come from the balls the batsmen faced.
        SetTotal(cards.Sum(card => card.runs) + given, cards.Count(card => card.isOut), cards.Sum(card => card.balls));
        (teamId, Country, Flag) = (team.team.id, team.team.country, team.team.flag);
        Innings = $"{Utility.NumberToName(innings)} Innings";
    }

    public void Show(bool enable, SCOREBOARD_DISPLAY_COMPLETE_CALLBACK? callback = null)
    {
        (IsShown, scoreDisplayCallback) = (enable, callback);
        // Hiding the board passes false, which also cancels the countdown.
        countdown.Start(this, enable);
    }

    /// <summary>The player closes the board.</summary>
    public void OnOK()
    {
        // A second close, as when the button and the countdown coincide, ends here, so the
        // callback runs once.
        if (!IsShown)
            return;
        // Show(false) clears the field, so the callback is taken out first. It runs last, so that
        // it can open the board again without having it hidden afterwards.
        var callback = scoreDisplayCallback;
        Show(false);
        callback?.Invoke();
    }

    protected override void OnFrame()
    {
        if (countdown.IsOver(Time))
            OnOK();
    }

    void SetTotal(int runs, int wickets, int balls)
    {
        // Plain Score would mean the text property here, hence the longer name. With six balls an
        // over, 97 balls give 16 and 1, written 16.1.
        var (overs, rest) = Math.DivRem(balls, Scorecard.Score.BALLS_PER_OVER);
        Total = $"{runs} - {wickets} in {overs}.{rest} Overs";
        Score = $"{runs}-{wickets} ({overs}.{rest})";
    }

    /// <summary>One batsman's line.</summary>
    /// <param name="IsIn">He is at the crease.</param>
    public readonly record struct ScoreBoardItem(
        int Id,
        string PlayerName,
        string WicketInfo,
        int Runs,
        int Balls,
        int Fours,
        int Sixers,
        string StrikeRate,
        bool IsIn
    )
    {
        public static ScoreBoardItem Of(BatsmanScore card) =>
            new(
                card.id,
                card.name + (card.isCaptain ? " (C)" : ""),
                card.isPlaying ? "NOT OUT" : card.wicketBy,
                card.runs,
                card.balls,
                card.fours,
                card.sixes,
                card.strikeRate.ToString("0.0", CultureInfo.InvariantCulture),
                card.isPlaying
            );
    }
}
