using Zorvanta.Game.Match.Hud;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>Before the first ball: the story of a challenge and its task, beside the ground on which everybody waits.</summary>
public sealed class BeginChallengeScreen() : Screen(ScreenLayer.Panel)
{
    const float SheetWidth = 1240,
        ColumnWidth = 940;

    static readonly TypeStyle storyType = Face.Body with { Size = 36 };

    Action? callback;
    string messageText = "";
    string challengeText = "";
    PairingLook pairing;

    public string ChallengeNumber { get; private set; } = "";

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
        var own = TeamBadge.Of(Host, playerTeamType, playerTeamId);
        ChallengeNumber = $"CHALLENGE NO.{challengeNum}";
        messageText = message;
        challengeText = task;
        pairing = new(own, TeamBadge.Of(Host, oppoTeamType, oppoTeamId).Beside(own));
    }

    public void Show(bool show) => SetOpen(show);

    public void OnOK()
    {
        if (!IsOpen)
            return;
        Close();
        callback?.Invoke();
    }

    protected override void Draw(Ui ui)
    {
        var column = Layout.Content.AtLeft(ColumnWidth);
        ui.Sheet(SheetWidth, Arrived);
        ui.Header(ChallengeNumber, accent: pairing.TeamA.First, width: ColumnWidth);
        using (Enter(1))
            ui.Show(pairing, column.CutTop(272, Space.Wide));
        using (Enter(5))
            ui.Show(new TaskLook(challengeText, pairing.TeamA), column.CutBottom(168));
        using (Enter(3))
            ui.WriteLines(messageText, column, storyType, Tone.Chalk);
        if (ui.Button("OK", Layout.Foot.AtLeft(ColumnWidth - Space.Wide).AtRight(Layout.Next.Width), Weight.Primary, Icon.Next))
            OnOK();
    }
}
