/*
 * Collects a user name and an e-mail address, typed twice, after the server has called a social id
 * new and MyLoginManager has opened the panel. The button hands the fields to
 * OnSocialSignupClicked, which checks them and sends the request. The panel doesn't close itself
 * then, so a refused entry can be corrected on the spot.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Online.Login;

/// <summary>Asks a player of the games service whom the server doesn't know yet for a user name and an e-mail address.</summary>
sealed class SocialSignUpPanel() : MenuPage(ScreenLayer.Panel)
{
    const float CardWidth = 880;
    const float FieldHeight = 120;
    const string UserName = "USER NAME";
    const string EmailAgain = "E-MAIL AGAIN";

    string username = "";
    string email = "";
    string confirmEmail = "";

    protected override string Title => "NEARLY THERE";
    protected override string Note => "Choose the name that other players will see";

    public override void GoBack() => Close();

    protected override void OnOpened()
    {
        // The panel is added once with the login scene and can be opened again, so old entries are
        // emptied here.
        username = email = confirmEmail = "";
        AskFor(UserName);
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        using (Enter())
            ui.Show(
                new PhotoCard(
                    Postcard.Of(Host, "quick_match"),
                    "YOUR NAME IN LIGHTS",
                    "In the rankings, in duels and on your friends' boards"
                ),
                content.CutLeft(CardWidth, Space.Margin)
            );
        using var enter = Enter(order: 1, from: Space.Margin);
        // Three fields and the two gaps between them make up the height, so the last field takes
        // what the first two leave.
        var column = content.CenteredDown(3 * FieldHeight + 2 * Space.Wide);
        username = ui.TextField(UserName, username, column.CutTop(FieldHeight, Space.Wide));
        email = ui.TextField("E-MAIL", email, column.CutTop(FieldHeight, Space.Wide), 254);
        confirmEmail = ui.TextField(EmailAgain, confirmEmail, column, 254);
        if (!ui.NextButton("SIGN UP"))
            return;
        AskFor(email == confirmEmail ? UserName : EmailAgain); // should the form be refused
        Require<MyLoginManager>().OnSocialSignupClicked(username, email, confirmEmail);
    }
}
