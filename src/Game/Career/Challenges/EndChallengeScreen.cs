/*
 * Shows the result of a challenge with its score, its runs and its earnings, and offers the ways
 * out. The message, the reward, the outcome and the callback are set from outside and should be
 * there before it opens; Credit pays the reward in a call of its own. The buttons lead to OnHome,
 * OnOK or OnRestart, with a question before a restart that gives up a win. HOME and OK both pass
 * through Leave, so that a second press does nothing.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>
/// How a challenge ended. Its reward is the player's as soon as he has won, whatever ends the game; a restart costs a bar of energy and
/// gives the reward back.
/// </summary>
sealed class EndChallengeScreen() : Screen(ScreenLayer.Panel)
{
    const float SlideFrom = 300;
    const float OkWidth = 220;
    const float ButtonGap = Space.Tight - Space.Large * Space.Lean;

    Action? callback;
    /// <summary>
    /// Stays at no coins and no XP until SetChallengeRewards is called.
    /// </summary>
    ChallengeReward reward;
    ChallengeOutcome outcome;

    public string Message { get; private set; } = "";

    /// <summary>Anything but "SUCCESS" is a failure.</summary>
    public bool IsCompleted => Message == "SUCCESS";

    TopbarManager TopBar => field ??= Require<TopbarManager>();

    /// <summary>
    /// Holds one callback: a later call replaces the earlier one.
    /// </summary>
    public void RegisterCallback(Action confirmed) => callback = confirmed;

    public void SetMessage(string msg) => Message = msg;

    public void SetChallengeRewards(int challengeRuns, int difficulty) => reward = ChallengeReward.For(challengeRuns, difficulty);

    public void SetMyCareerRewards(int challengeRuns, int difficulty) => SetChallengeRewards(challengeRuns, difficulty);

    public void Show(bool show) => SetOpen(show);

    public void OnOK()
    {
        // The screen is closed before the callback runs. Without a callback, OK just closes it.
        if (Leave())
            callback?.Invoke();
    }

    public void OnHome()
    {
        if (Leave())
            Host.Scenes.Load(SceneNames.LoadingHome);
    }

    public void OnRestart() =>
        Transaction.Run(() =>
        {
            // The reward is taken back if the loader agrees to start, so a refused restart costs
            // nothing. The result isn't asked here, so after a failure the reward must still be
            // zero.
            if (Require<ChallengeLoader>().CheckEnergyAndLoadChallenge())
                reward.Credit(times: -1);
        });

    public override void GoBack() => OnOK();

    /// <summary>
    /// Adds the reward again on each call, so it belongs to a win just once.
    /// </summary>
    internal void Credit() => reward.Credit();

    internal void SetOutcome(ChallengeOutcome ended) => outcome = ended;

    protected override void OnOpened()
    {
        // Takes its amounts from the reward, which therefore has to be set before the screen
        // opens.
        TopBar.StartTopBarAnim(reward.Coins, reward.Xp);
        if (IsCompleted)
            Host.Scenes.Find<SoundManager>()?.ClapPlayersOff(isVictory: true);
    }

    protected override void Draw(Ui ui)
    {
        var result = IsCompleted ? PlayerResult.Win : PlayerResult.Loose;
        // Each Cut takes the next strip off the column, so the order of the calls below is the
        // order on the screen.
        var column = new ResultColumn();
        var team = TeamBadge.Of(Host, outcome.Side.Flag);
        ui.Fill(new ResultPictureLook(team, result, "", -ui.Window.Left, -ui.Window.Top));
        TopBar.Show(ui, Layout.Foot.AtLeft(Layout.TopBar.Width - Space.Wide));
        using (Enter(1, SlideFrom))
            ui.Write(Message, column.Cut(120), Face.Hero, Tone.Chalk);
        using (Enter(2, SlideFrom))
            ui.Show(new ResultWordsLook(outcome.Verdict, outcome.Title, IsCompleted ? Tone.Good : Tone.Chalk), column.Cut(116, Space.Near));
        using (Enter(3, SlideFrom))
            ui.Show(new ScoreLineLook(team, outcome.Side.Name, outcome.Side.Score), column.Cut(76, Space.Gap));
        using (Enter(4, SlideFrom))
            ui.Show(new ChallengeOutcome.RunsLook(outcome.RunsMade, outcome.RunsWanted, IsCompleted), column.Cut(336, Space.Gap));
        RewardLook.ShowEarnings(ui, column.Cut(120), Age, reward.Coins, "COINS", reward.Xp, xpSign: "+ ");
        if (WasNoticed) // Somebody who is still pressing the keys of play must not pay for a restart.
            DrawExits(ui, ResultColumn.Foot);
    }

    // The last button is the one to take: on after a win, again after a failure.
    void DrawExits(Ui ui, Box foot)
    {
        if (ui.Button("HOME", foot.CutLeft(252, ButtonGap), icon: Icon.Home))
            OnHome();
        // After a win OK goes to the far right and RESTART fills the middle; after a failure OK
        // stands beside HOME and RESTART comes last.
        var ok = IsCompleted ? foot.CutRight(OkWidth, ButtonGap) : foot.CutLeft(OkWidth, ButtonGap);
        if (ui.Button("OK", ok, IsCompleted ? Weight.Primary : Weight.Plain, Icon.Check))
            OnOK();
        // Takes what the other two have left of the foot, so it must be drawn after them.
        if (ui.Button("RESTART", foot, IsCompleted ? Weight.Plain : Weight.Primary, Icon.Energy))
            AskToRestart();
    }

    void AskToRestart()
    {
        // A failure has no reward to lose, so the restart goes ahead without a question.
        if (IsCompleted)
            MessageBox.Ask(
                Host,
                "PLAY IT AGAIN?",
                $"A restart gives up the {reward.Coins} coins and {reward.Xp} XP of this win.",
                OnRestart,
                loses: true
            );
        else
            OnRestart();
    }

    /// <summary>Returns false if the player is on his way out already.</summary>
    bool Leave()
    {
        // Coming is set while another scene is on its way, for example after a restart. Leaving
        // then would run the callback or load a second scene on top of it.
        if (!IsOpen || Host.Scenes.Coming != null)
            return false;
        Close();
        return true;
    }
}
