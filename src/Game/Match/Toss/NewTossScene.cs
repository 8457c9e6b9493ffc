using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Match.Toss;

/// <summary>
/// The toss: a call, a coin, and the winner's choice. In a career match whose player doesn't lead his side the computer calls and
/// decides for him.
/// </summary>
public sealed class NewTossScene : Component
{
    const float choosePlayUITime = 3.2f,
        showCoinUITime = 2.4f,
        playerDecideUITime = 3.4f,
        oppoDecideUITime = 3.4f;

    // Seconds until the host names the winner, and until a decision has been read.
    const float WinnerNamed = 3,
        DecisionShown = 3;

    MatchManager match = null!;
    ICommentryManager commentary = null!;
    XMLGamePlayers players = null!;
    TossStage stage = null!;
    string teamIdWhoWonToss = "",
        teamIdWhoWonTossDecision = "";
    bool hasBegun;
    Action? next;
    DelayedCall? nextCall;

    /// <summary>What the player is asked, or told.</summary>
    public enum Panel
    {
        None,
        ChoosePlay,
        TossWon,
        OpponentBats,
        OpponentBowls,
    }

    public Panel Shown { get; private set; }

    /// <summary>The call.</summary>
    public bool IsHeads { get; private set; }

    /// <summary>Null until the coin has fallen.</summary>
    public bool? TossWon { get; private set; }

    internal bool HasCalled { get; private set; }
    internal bool CanSkip => next != null;

    bool PlayerDecides => match.Mode.PlayerCallsToss;

    XMLGamePlayers.Team Mine => players.GetMyCurrentTeam();
    XMLGamePlayers.Team Theirs => players.GetMyOpponentTeam();

    /// <summary>Adds the closed scene. Its camera has the last word, so add it after the others.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var toss = scene.Add("toss");
        toss.IsOn = false;
        toss.Add<NewTossScene>();
        toss.Add<TossPanel>();
    }

    /// <summary>Opens the scene; it begins by itself.</summary>
    public void Enable(bool enable) => Object.IsOn = enable;

    /// <summary>Begins as soon as everybody is there, or when the player won't wait for them.</summary>
    public void ShowToss()
    {
        hasBegun = true;
        commentary.Queue(Comment.BeginToss);
        stage.Arrive();
        Then(choosePlayUITime, ShowChoosePlayUI);
    }

    public void ShowChoosePlayUI()
    {
        if (PlayerDecides)
            Shown = Panel.ChoosePlay;
        else if (Utility.Random(0, 10) > 4)
            Tails();
        else
            Heads();
    }

    public void Heads() => Call(heads: true);

    public void Tails() => Call(heads: false);

    public void Bat() => Decide(bat: true);

    public void Bowl() => Decide(bat: false);

    /// <summary>Goes on to the next step at once. Nobody can skip his own decision.</summary>
    public void Skip()
    {
        var step = next;
        nextCall?.Cancel();
        next = null;
        step?.Invoke();
    }

    protected override void OnCreate()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        commentary = Require<ICommentryManager>();
        players = Host.Scenes.Find<XMLGamePlayers>()!;
        stage = Object.Add<TossStage>();
        next = ShowToss;
    }

    protected override void OnFrame()
    {
        if (!hasBegun && stage.IsReady)
            Skip();
    }

    void Then(float seconds, Action step)
    {
        next = step;
        nextCall = After(seconds, Skip);
    }

    internal void Call(bool heads)
    {
        commentary.Play(heads ? Comment.P_CallHeads : Comment.P_CallTails);
        (IsHeads, HasCalled, Shown) = (heads, true, Panel.None);
        stage.FlickCoin();
        Then(showCoinUITime, TossCoin);
    }

    // Fortune likes heads.
    void TossCoin()
    {
        int chance = Utility.Random(0, 10);
        bool won = IsHeads ? chance <= 7 : chance == 9;
        TossWon = won;
        commentary.Play(won == IsHeads ? Comment.ResultIsHeads : Comment.ResultIsTails);
        teamIdWhoWonToss = $"{(won ? Mine : Theirs).id} WON THE TOSS & DECIDED TO ";
        stage.ShowJoy(won);
        After(WinnerNamed, () => commentary.Play(Comment.H_TossWin));
        if (won)
            Then(playerDecideUITime, PlayerDecision);
        else
            Then(oppoDecideUITime, OppoDecision);
    }

    void PlayerDecision()
    {
        if (PlayerDecides)
            Shown = Panel.TossWon;
        else if (Utility.Random(0, 10) > 4)
            Bowl();
        else
            Bat();
    }

    internal void Decide(bool bat)
    {
        teamIdWhoWonTossDecision = bat ? "BAT FIRST" : "BOWL FIRST";
        commentary.Queue(bat ? Comment.TossWonBatFirst : Comment.TossWonBowlFirst);
        Shown = Panel.None;
        Then(0.5f, () => Finish(bat ? Team.Batting : Team.Bowling));
    }

    void OppoDecision()
    {
        bool bats = Utility.Probablity(0, 2);
        Shown = bats ? Panel.OpponentBats : Panel.OpponentBowls;
        teamIdWhoWonTossDecision = bats ? "BAT FIRST" : "BOWL FIRST";
        commentary.Queue(bats ? Comment.P_TossBatFirst : Comment.P_TossBowlFirst);
        Then(DecisionShown, () => Finish(bats ? Team.Bowling : Team.Batting));
    }

    void Finish(Team playerTeam)
    {
        match.SetTossStatus(teamIdWhoWonToss + teamIdWhoWonTossDecision);
        Enable(false);
        match.TossComplete(playerTeam);
    }
}
