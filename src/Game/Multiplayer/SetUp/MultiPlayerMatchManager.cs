/*
 * Runs the page on which a duel's team and overs are chosen and its fee is checked. OnStart builds
 * the two selectors, and DrawContent shows them beside the stake. The next button leads through
 * the fee pop-up to CheckForTokens, which either reports too few tokens or saves the choice and
 * loads the lobby.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Multiplayer.SetUp;

/// <summary>The player chooses his team. He needs its fee to go on, but pays only when an opponent is found.</summary>
sealed class MultiPlayerMatchManager : MenuPage
{
    public const string PageTitle = "PLAYER VS PLAYER";

    const int INIT_PLAYER_TEAM_ID = 1;
    const float TermsWidth = 640;
    const float StakeHeight = 264;

    readonly MyXMLPrefs myXMLPrefs = new();
    TeamSide player = null!;
    OptionCard overs = null!;

    protected override string Title => PageTitle;

    /// <summary>
    /// Worked out at each read, so the stake, the pop-up and the check follow the team type that is
    /// selected at that moment.
    /// </summary>
    int TokensFee => DuelTerms.Fee(player.Type);

    public override void GoBack() => Host.Scenes.Load(SceneNames.LoadingHome);

    protected override void OnStart()
    {
        MiscManager.HideBannerAd();
        // This format stays in the preferences until SavePrefsForGameScene replaces it, when the
        // player goes on to the lobby.
        MatchSetup.Choose(Host.Preferences, format: GameData.QUICK_MATCH);
        player = new(Host, "team", GameData.QuickMatchTeamTypes, INIT_PLAYER_TEAM_ID);
        overs = OptionCard.Overs(Host, GameData.MULTIPLAYER_OVERS, index: 0);
        Require<RoomClient>().WakeService();
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        // The order of the cuts makes the layout: the team gets what the terms column leaves of
        // content, and the overs get what the stake leaves of terms.
        var terms = content.CutRight(TermsWidth, Space.Gap);
        using (Enter(from: -900))
            player.Show(ui, content);
        using (Enter(order: 3, from: Space.Margin))
            ui.Show(new StakeLook(TokensFee), terms.CutBottom(StakeHeight, Space.Gap));
        using (Enter(order: 1, from: Space.Margin))
            overs.Show(ui, terms);
        if (ui.NextButton())
            OpenMatchFeePopup();
    }

    void OpenMatchFeePopup() =>
        MessageBox.Show(
            Host,
            $"MATCH FEE = {DuelTerms.Tokens(TokensFee)}",
            "You pay once an opponent is found. Win, and the fee is yours again.",
            Tone.Token,
            Icon.Token,
            new Answer("CLOSE"),
            new Answer("PLAY", CheckForTokens)
        );

    void CheckForTokens()
    {
        // Only compares, and takes nothing. With a fee of 3, say, 3 tokens are enough and 2 open
        // the notice.
        if (myXMLPrefs.GetPrefsTokens() < TokensFee)
            OpenPanelTokens();
        else
            OpenMPType();
    }

    void OpenPanelTokens() =>
        MessageBox.Show(
            Host,
            "NOT ENOUGH TOKENS",
            "The store on the home screen gives you a token for every video that you watch.",
            Tone.Danger,
            Icon.Token,
            new Answer("OK")
        );

    void OpenMPType()
    {
        // Has to come before the lobby, whose NetworkManager reads the team from these preferences
        // when it connects.
        SavePrefsForGameScene();
        Host.Scenes.Load(SceneNames.DuelLobby);
    }

    void SavePrefsForGameScene() =>
        MatchSetup.Choose(
            Host.Preferences,
            format: GameData.MULTIPLAYER_SCORE,
            playerTeamType: player.Type,
            playerTeamId: player.Team.id,
            overs: overs.Value
        );
}
