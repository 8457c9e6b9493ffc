using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>
/// The toss with a host and his microphone. If the player isn't the captain in his career match, the computer calls and decides for him.
/// </summary>
sealed class NewTossScene : TossSequence
{
    // The seconds from the fall of the coin until the winner decides, whether that is the player or his opponent.
    const float playerDecideUITime = 3.4f;
    const float oppoDecideUITime = 3.4f;

    // The seconds from the fall of the coin until the host names the winner.
    const float WinnerNamedSeconds = 3;

    // The news in two parts, such as "IND WON THE TOSS & DECIDED TO " and "BAT FIRST".
    string teamIdWhoWonToss = "";
    string teamIdWhoWonTossDecision = "";

    bool PlayerDecides => Match.Mode.PlayerCallsToss;

    public override void ShowChoosePlayUI()
    {
        if (PlayerDecides)
            base.ShowChoosePlayUI();
        else if (EvenChance())
            Tails();
        else
            Heads();
    }

    internal override TossPeople ChoosePeople()
    {
        var cast = new TossCast(Host);
        return new(cast.Captain, cast.Opponent, cast.Referee, RefereeTalks: "host_talk", RefereeListens: "host_listen");
    }

    internal override void Call(bool heads)
    {
        Commentary.Play(heads ? Comment.P_CallHeads : Comment.P_CallTails);
        base.Call(heads);
    }

    internal override void Decide(bool bat)
    {
        base.Decide(bat);
        teamIdWhoWonTossDecision = bat ? "BAT FIRST" : "BOWL FIRST";
        Then(0.5f, () => Finish(bat ? Team.Batting : Team.Bowling));
    }

    // Whoever calls heads wins eight times in ten, and whoever calls tails once.
    protected override void TossCoin()
    {
        int chance = Utility.Random(0, 10);
        bool won = IsHeads ? chance <= 7 : chance == 9;
        TossWon = won;
        Commentary.Play(won == IsHeads ? Comment.ResultIsHeads : Comment.ResultIsTails);
        teamIdWhoWonToss = $"{(won ? Match.GetPlayerTeamId() : Match.GetOpponentTeamId())} WON THE TOSS & DECIDED TO ";
        Stage.ShowJoy(won);
        After(WinnerNamedSeconds, AskWinner);
        if (won)
            Then(playerDecideUITime, PlayerDecision);
        else
            Then(oppoDecideUITime, OppoDecision);
    }

    protected override void Finish(Team playerTeam)
    {
        Match.SetTossStatus(teamIdWhoWonToss + teamIdWhoWonTossDecision);
        base.Finish(playerTeam);
    }

    // The host doesn't ask if the player has skipped ahead to the answer.
    void AskWinner()
    {
        if (teamIdWhoWonTossDecision.Length == 0)
            Commentary.Play(Comment.H_TossWin);
    }

    void PlayerDecision()
    {
        if (PlayerDecides)
            Shown = Panel.TossWon;
        else if (EvenChance())
            Bowl();
        else
            Bat();
    }

    static bool EvenChance() => Utility.Random(0, 10) >= 5;

    void OppoDecision()
    {
        bool bats = Utility.Probablity(0, 2);
        Shown = bats ? Panel.OpponentBats : Panel.OpponentBowls;
        teamIdWhoWonTossDecision = bats ? "BAT FIRST" : "BOWL FIRST";
        Commentary.Queue(bats ? Comment.P_TossBatFirst : Comment.P_TossBowlFirst);
        Then(DecisionSeconds, () => Finish(bats ? Team.Bowling : Team.Batting));
    }
}
