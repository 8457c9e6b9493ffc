/*
 * Connects the rules of a match to the duel that runs beside it. StartMatch prepares the duel and
 * starts the only innings; from then on each ready ball, and the end of the innings, publishes the
 * score through IMultiplayerGameManager. The duel, not this mode, decides the result.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Hud;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>Two players bat one innings each at the same time, and see each other's score ball by ball.</summary>
sealed class DuelMode : MatchMode
{
    public override bool IsLive => true;
    public override bool HasTutorial => false;
    public override bool OffersKit => false;
    public override bool AllowsAutoScore => false;
    public override bool HasReviews => false;
    public override bool HasAdvertsBetweenOvers => false;
    public override bool UmpiresChangeEveryOver => true;
    /// <summary>
    /// Already true while the other's innings is awaited, before there is a result.
    /// </summary>
    public override bool HasEndedElsewhere => Duel.IsResultShown();

    IMultiplayerGameManager Duel => field ??= Require<IMultiplayerGameManager>();

    public override void StartMatch()
    {
        EnableMultiplayerModeSettings();
        StartInnings(Team.Batting, Innings.First);
    }

    public override void GameUIShown(bool isShown) => Duel.EnableGameUI(isShown);

    public override void BallReady()
    {
        // The score call also tells the other game that this player is ready for the first ball.
        PublishScore();
        Duel.StartTogether();
        Require<FirstBallsHint>().Ready(Preferences.Get(GameData.S_TOTAL_BALLS, 0) + Scorer.BallsComplete);
    }

    public override void EndInnings(MatchResult why)
    {
        Engine.InningsEnd.ClearField();
        // Has to come before RPC_ShowResult: publishing writes a fresh table, which would clear
        // the mark that the innings is complete.
        PublishScore();
        Duel.RPC_ShowResult();
    }

    void EnableMultiplayerModeSettings()
    {
        Duel.PrepareForMultiplayerMatch();
        // The player's team goes first, because the opponent's is compared with it.
        Duel.SetPlayerTeamData(Setup.PlayerTeamType, Setup.PlayerTeamId);
        Duel.SetOpponentTeamData(Setup.OpponentTeamType, Setup.OpponentTeamId);
    }

    void PublishScore()
    {
        Duel.UpdateScoreData(Scorer.RunsTaken, Scorer.Wickets, Scorer.BallsComplete, Scorer.RunsPerOver);
        Duel.RPC_Score();
    }
}
