using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Online.Login;

/// <summary>Asks a player of the games service, whom the server doesn't know yet, for a user name and an e-mail address.</summary>
sealed class SocialSignUpPanel() : MenuPage(ScreenLayer.Panel)
{
    string username = "",
        email = "",
        confirmEmail = "";

    protected override string Title => "NEARLY THERE";
    protected override string Note => "Choose the name that other players will see";

    public override void GoBack() => Close();

    protected override void OnOpened() => username = email = confirmEmail = "";

    protected override void DrawContent(Ui ui, Box content)
    {
        var column = content.Centered(760, 3 * Space.Large + 2 * Space.Near);
        username = ui.TextField("USER NAME", username, column.CutTop(Space.Large));
        email = ui.TextField("E-MAIL", email, column.CutTop(Space.Large), 254);
        confirmEmail = ui.TextField("E-MAIL AGAIN", confirmEmail, column.CutTop(Space.Large), 254);
        if (ui.NextButton("SIGN UP"))
            Require<MyLoginManager>().OnSocialSignupClicked(username, email, confirmEmail);
    }
}
