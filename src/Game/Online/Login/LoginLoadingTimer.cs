/*
 * Waits twenty steps of one second on the object of a WaitingPanel, where MyLoginManager adds it,
 * then has the manager show a message and closes the panel.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Online.Login;

/// <summary>Ends a wait on the login screen after twenty seconds.</summary>
sealed class LoginLoadingTimer : Component
{
    float timeLeft = 20;

    protected override void OnStart() => Run(CountDown());

    IEnumerator<Wait> CountDown()
    {
        for (; timeLeft > 0; timeLeft--)
            yield return Wait.Seconds(1);
        Require<MyLoginManager>().ShowMsgPopup("PLEASE TRY TO LOGIN AGAIN...");
        Object.Get<WaitingPanel>()!.Close();
    }
}
