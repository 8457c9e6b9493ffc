namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The controls on the screen that come and go with a ball.</summary>
interface IPlayScreen
{
    bool IsGameUIShown { get; }

    void EnableGameUI(bool enable);

    void EnableAttackBallButton(bool enable);

    void EnableBatKitButton(bool enable);
}
