/*
 * Keeps the two batsmen last given to ShowPair, because the panel's rows are rewritten whole
 * whenever the strike changes. ShowStriker compares the scorecard's striker with that pair, so
 * ShowPair has to come first.
 */
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>Writes a scorecard onto the score strip and the strip of the over's balls.</summary>
sealed class ScoreStrips(ScorePanel panel, BallInformationPanel thisOver)
{
    XMLGamePlayers.Player batsman1;
    XMLGamePlayers.Player batsman2;

    public ScorePanel Panel => panel;
    public BallInformationPanel ThisOver => thisOver;

    public void InitializeFirstInnings(Score score)
    {
        thisOver.Show(score);
        panel.EnableFirstInnings(true);
    }

    public void InitializeSecondInnings(Score score)
    {
        thisOver.Show(score);
        panel.EnableSecondInnings(true);
        // This flips the flag instead of setting it: a strip that showed run rates now shows the
        // runs needed, and the other way round.
        panel.InvertRunsNeededRunRate();
    }

    public void ShowAll(Score score)
    {
        // The pair goes first, since ShowStriker matches ids against it and then adds the mark.
        ShowPair(score.Striker, score.NonStriker);
        ShowStriker(score);
        thisOver.Show(score);
    }

    /// <summary>Gives each of the two a row, without the mark of the striker.</summary>
    public void ShowPair(XMLGamePlayers.Player first, XMLGamePlayers.Player second)
    {
        batsman1 = first;
        batsman2 = second;
        panel.Batsman1.Set(first, isOnStrike: false);
        panel.Batsman2.Set(second, isOnStrike: false);
    }

    public void ShowStriker(Score score)
    {
        ShowWhoBowls(score);
        int id = score.StrikerId;
        // A striker who is in neither row leaves both rows as they were. The bowler's line above
        // is updated all the same.
        if (id != batsman1.id && id != batsman2.id)
            return;
        panel.Batsman1.Set(batsman1, id == batsman1.id);
        panel.Batsman2.Set(batsman2, id == batsman2.id);
    }

    public void ShowWhoBowls(Score score) => thisOver.SetBowlerInfo(score.Bowler.name, score.Striker.name);
}
