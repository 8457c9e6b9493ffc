/*
 * Holds what the player types into the two forms and hands it to MyLoginManager, which talks to
 * the server and calls AskAgainFor when a request is refused. OnStart picks the form and the first
 * focus from what is stored on the machine. From then on Draw takes in the input, and a change of
 * form goes through TurnTo. Steps that could clear somebody's progress go through WarnThen, which
 * runs them at once or only after a yes.
 */
using System.Globalization;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Login;

/// <summary>The forms to log in and to sign up, and the way to play as a guest.</summary>
sealed class LoginScreen : Screen
{
    /// <summary>What a new account has, in words.</summary>
    public static readonly string WelcomeGift = string.Create(
        CultureInfo.InvariantCulture,
        $"{UserSettings.WelcomeCoins:N0} coins and {GameData.FREE_TOKENS} tokens"
    );

    /// <summary>
    /// The two forms are indexes into tabs, so their numbers must follow its order.
    /// </summary>
    const int LogIn = 0;
    const int SignUp = 1;
    const int LongestPassword = 128;
    const float FormWidth = 680;
    const float WordmarkHeight = 88;

    /// <summary>
    /// These are also the names by which AskFor and ui.Focus find the fields. The sign-up form
    /// shows longer captions for two of them, but passes the same names.
    /// </summary>
    const string FullName = "FULL NAME";
    const string UserName = "USER NAME";
    const string Email = "E-MAIL";
    const string Password = "PASSWORD";

    const string Help =
        "An account keeps your coins, statistics and career on the game server, and opens My Career, live events and duels. "
        + "The game brings a server of its own, so you need no internet to make one.\n"
        + "A guest can play everything else. When he logs in to an account, the side with more XP is kept.";

    // Set by other screens for a player who wants to sign up.
    const string WantsAccountKey = "PREFS_WANTS_ACCOUNT";

    static readonly string[] tabs = ["LOG IN", "SIGN UP"];

    int tab;
    string fullName = "";
    string username = "";
    string emailId = "";
    string password = "";

    /// <summary>The account on this machine, if there is one.</summary>
    string stored = "";
    ControlName firstFocus;

    MyLoginManager Manager => Require<MyLoginManager>();

    public static void GoToSignUp(Host host)
    {
        // The wish is kept in the preferences because this screen is made anew with the scene.
        // OnStart reads it and turns it off in one call, so it counts once.
        host.Preferences.Switch(WantsAccountKey, true);
        host.Scenes.Load(SceneNames.Login);
    }

    public override void GoBack() => MessageBox.Ask(Host, "LEAVE THE GAME?", "", Host.Device.Quit, yes: "QUIT", no: "STAY", loses: true);

    /// <summary>Puts the focus on the field that the server has refused.</summary>
    /// <param name="field">The field's name in the request, or an empty text.</param>
    public void AskAgainFor(string field)
    {
        // A refusal that names no field leaves the focus alone in the sign-up form. In the log-in
        // form it leads to the password, which LogInOnce has emptied.
        if (field != "" || tab == LogIn)
            AskFor(
                field switch
                {
                    nameof(User.fullname) => FullName,
                    nameof(User.username) => UserName,
                    nameof(User.email) => Email,
                    _ => Password,
                }
            );
    }

    protected override void OnStart()
    {
        // A guest counts as no account here, so stored is empty for him and the name field doesn't
        // show his placeholder name.
        username = stored = Account.IsGuest ? "" : Account.UserName;
        // An empty name alone can't tell a new player from one who has logged out. The answer that
        // ClientManager still holds makes the difference.
        bool hasLoggedOut = Account.UserName == "" && Require<ClientManager>().GetCurResponseObj() != null;
        bool wantsAccount = Host.Preferences.TurnOff(WantsAccountKey);
        bool isNew = Account.UserName == "" && !hasLoggedOut;
        tab = isNew ? SignUp : LogIn;
        // This may only open the warning and leave the tab as it is, so the choice of focus below
        // tests the tab again. For a guest who has played, the tab is still LOG IN at that point,
        // and the focus goes to PLAY AS GUEST.
        if (wantsAccount)
            TurnTo(SignUp);
        firstFocus =
            wantsAccount && tab == SignUp ? FullName
            : stored != "" ? Password
            : hasLoggedOut ? UserName
            : "PLAY AS GUEST";
    }

    protected override void Draw(Ui ui)
    {
        // Only an empty focus is filled, so the player's own choice of a field stays.
        if (ui.Focus.IsNone)
            ui.Focus = firstFocus;
        var window = ui.Window;
        using (Enter(from: -200))
            ui.Show(new SheetLook(), window.AtLeft(FormWidth + 2 * Space.Margin - window.Left + window.Height * Space.Lean + Space.Gap));

        var column = Layout.Canvas.Inset(Space.Margin + Space.Gap, Space.Margin).AtLeft(FormWidth);
        using (Enter(order: 1))
        {
            ui.Show(new Wordmark(), column.CutTop(WordmarkHeight, Space.Wide + Space.Near).AtLeft(Wordmark.WidthFor(WordmarkHeight)));
            // Until the player has agreed to the warning, tab keeps its old value, and the old
            // form is drawn on.
            TurnTo(ui.Tabs(tabs, tab, column.CutTop(Space.Control, Space.Gap)));
        }
        using (Enter(order: 2))
            DrawForm(ui, ref column);
        using (Enter(order: 3))
        {
            var guest = column.AtBottom(Space.Control);
            const string what = "A guest can play everything but career, live events and duels.";
            ui.Write(what, guest.AtTop(Space.Wide).Moved(0, -Space.Wide - Space.Near), Face.Body, Tone.Muted);
            if (ui.Button("PLAY AS GUEST", guest, icon: Icon.Play))
                EnterAsGuest();
        }

        // The row starts at the column's left edge but reaches to the right margin of the screen.
        // QUIT is cut off first, so it stands outermost, with HELP to its left.
        var corner = column.AtBottom(56) with { Width = Ui.Width - Space.Margin - column.Left };
        if (ui.Button("QUIT", corner.CutRight(180, gap: 0), Weight.Quiet, Icon.Close))
            Host.Device.Quit();
        if (ui.Button("HELP", corner.CutRight(180), Weight.Quiet, Icon.Info))
            MessageBox.Tell(Host, "ACCOUNTS AND GUESTS", Help);
    }

    /// <summary>Warns a player who would lose something by a new account before he fills in its form.</summary>
    void TurnTo(int chosen)
    {
        // Draw calls this each time with the tab that is shown. Without this return, ShowForm
        // would empty the fields while the player types.
        if (chosen == tab)
            return;
        // An account on this machine is reason enough to warn, but a guest is asked only if he has
        // played. With no name stored, the form opens at once.
        if (chosen == SignUp)
            WarnThen(() => ShowForm(SignUp), losesProgress: Account.IsGuest ? HasGuestPlayed : Account.UserName != "");
        else
            ShowForm(chosen);
    }

    /// <summary>The fields are emptied between the forms, above all the password.</summary>
    void ShowForm(int form)
    {
        tab = form;
        username = tab == LogIn ? stored : "";
        fullName = emailId = password = "";
    }

    /// <summary>
    /// Each CutTop takes its strip off the column, so the order of the calls is the order down the
    /// screen. The column comes by reference, so that the caller goes on below the form.
    /// </summary>
    void DrawForm(Ui ui, ref Box column)
    {
        if (tab == SignUp)
            fullName = ui.TextField(FullName, fullName, column.CutTop(Space.Large), 60);
        string nameLabel = tab == SignUp ? "USER NAME, 3 TO 16 LETTERS OR DIGITS" : UserName;
        username = ui.TextField(nameLabel, username, column.CutTop(Space.Large), name: UserName);
        if (tab == SignUp)
            emailId = ui.TextField(Email, emailId, column.CutTop(Space.Large), 254);
        string label = tab == SignUp ? "PASSWORD, 8 CHARACTERS OR MORE" : Password;
        // This must be read before the field is drawn, as the field can give up the focus while it
        // handles Enter. Only a focus that was there before and is gone afterwards sends the form.
        bool wasAtPassword = ui.Focus == Password;
        password = ui.TextField(label, password, column.CutTop(Space.Large, Space.Gap), LongestPassword, isSecret: true, Password);
        bool isEntered = wasAtPassword && ui.Focus != Password && password != ""; // Enter leaves the last field, and sends the form
        string send = tab == SignUp ? "CREATE ACCOUNT" : "CONTINUE";
        if (ui.Button(send, column.CutTop(Space.Large), Weight.Primary, Icon.Next, name: "submit") || isEntered)
            Submit();
        string note = tab == SignUp ? $"A new account starts with {WelcomeGift}." : "Your coins, statistics and career come with you.";
        ui.Write(note, column.CutTop(Space.Wide + Space.Tight), Face.Body, Tone.Muted);
    }

    void Submit()
    {
        // No warning is needed here, because TurnTo has given it before the form was shown.
        if (tab == SignUp)
            Manager.SignUpFromApp(fullName, username, emailId, password);
        else
        {
            // With "Player1" stored, " player1 " is the same account and goes on without a
            // question. For a guest stored is empty, so he isn't warned either: his progress is
            // merged, not cleared.
            bool isAnother = stored != "" && !stored.Equals(username.Trim(), StringComparison.OrdinalIgnoreCase);
            WarnThen(LogInOnce, losesProgress: isAnother);
        }
    }

    /// <summary>A refused password must be typed again. Letters added to it would be refused, too.</summary>
    void LogInOnce()
    {
        Manager.LogInFromApp(username, password);
        // The manager has put the password into its request by now, so emptying the field doesn't
        // affect what is sent.
        password = "";
    }

    /// <summary>A guest who hasn't played yet has nothing to lose.</summary>
    bool HasGuestPlayed =>
        Host.Preferences.Get(GameData.S_MATCHES_PLAYED, 0) > 0
        || Host.Preferences.IsOn(GameData.PREFS_IS_FIRSTTIME)
        || PreferenceUtility.GetCurrentCoins() > 0
        || Competition.All.Select(static cup => cup.File).Append(StateFiles.Match).Any(Host.Data.Exists);

    /// <summary>
    /// A guest who comes back goes on with what he has, so only a stored account calls for the
    /// warning.
    /// </summary>
    void EnterAsGuest() => WarnThen(Manager.LoginAsGuest, losesProgress: stored != "");

    /// <summary>Goes on, but asks first if that would clear what somebody has played on this machine.</summary>
    void WarnThen(Action goOn, bool losesProgress)
    {
        if (!losesProgress)
        {
            goOn();
            return;
        }
        string loss =
            stored == ""
                ? "What you have played as a guest doesn't go into a new account: it will be cleared."
                : $"What {stored} has played here since the last log-in will be cleared. To keep it, log in as {stored} and log out.";
        MessageBox.Ask(Host, "START AFRESH?", loss, goOn, yes: "GO ON", no: "CANCEL", loses: true);
    }
}
