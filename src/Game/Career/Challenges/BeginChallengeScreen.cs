/*
 * Shows the opening panel of a challenge and holds play back until it is confirmed. The caller
 * fills it with SetText and SetSituation, registers a callback and then calls Show. Draw only
 * reads those fields, and OnOK closes the panel and runs the callback.
 */
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>Before the first ball: the story of a challenge and its task, beside the man who is on strike.</summary>
sealed class BeginChallengeScreen() : Screen(ScreenLayer.Panel)
{
    const float CardWidth = 592;

    static readonly TypeStyle storyType = Face.Body with { Size = 36 };

    Action? callback;
    string messageText = "";
    string challengeText = "";
    string situation = "";
    FaceOffLook pairing;
    (XMLGamePlayers.Player Profile, string Line)? striker;

    public string ChallengeNumber { get; private set; } = "";

    /// <summary>
    /// There is no way back, so the panel is left through OK and the callback that starts play
    /// isn't skipped.
    /// </summary>
    protected override bool CanGoBack => false;

    public void RegisterCallback(Action confirmed) => callback = confirmed;

    public void SetText(
        string message,
        string task,
        int challengeNum,
        string playerTeamType,
        string playerTeamId,
        string oppoTeamType,
        string oppoTeamId
    )
    {
        // The player's own badge comes first because the opponent's is fitted to it by Beside.
        var own = TeamBadge.Of(Host, playerTeamType, playerTeamId);
        ChallengeNumber = $"CHALLENGE NO.{challengeNum}";
        messageText = message;
        challengeText = task;
        pairing = new(own, TeamBadge.Of(Host, oppoTeamType, oppoTeamId).Beside(own));
    }

    public void SetSituation(string score, XMLGamePlayers.Player onStrike, int runs)
    {
        situation = score;
        striker = (onStrike, $"On strike, {runs} not out");
    }

    public void Show(bool show) => SetOpen(show);

    public void OnOK()
    {
        // A press that arrives after closing is ignored, so the callback runs once for each
        // opening.
        if (!IsOpen)
            return;
        Close();
        callback?.Invoke();
    }

    protected override void Draw(Ui ui)
    {
        var column = Layout.Content;
        // Each cut takes its strip out of the column, so the order of the cuts sets the layout.
        // The card goes first, and the task is cut from the bottom before the story fills what is
        // left.
        var card = column.CutRight(CardWidth, Space.Wide);
        ui.Fill(new Dim(0.86f));
        ui.Header(ChallengeNumber, accent: pairing.Left.Badge.First);
        using (Enter(1))
            ui.Show(pairing, column.CutTop(240, Space.Gap));
        using (Enter(2))
            ui.Write(situation, column.CutTop(Space.Control, Space.Tight), Face.Head, Tone.Coin);
        using (Enter(5))
            ui.Show(new TaskLook(challengeText, pairing.Left.Badge), column.CutBottom(168));
        using (Enter(3))
            ui.WriteLines(messageText, column, storyType, Tone.Chalk);
        // Until SetSituation has been called there is no striker, and the card is left out.
        if (striker is var (profile, line))
        {
            using (Enter(2, from: Space.Margin))
                ui.Show(CricketerCard.Of(Host, pairing.Left.Badge, profile, line), card);
        }
        if (ui.NextButton("OK"))
            OnOK();
    }
}
