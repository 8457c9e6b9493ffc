namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The parts of the screen around the play that come and go with a ball.</summary>
interface IPlayScreen
{
    bool IsGameUIShown { get; }

    void EnableGameUI(bool enable);

    void EnableAttackBallButton(bool enable);

    void EnableBatKitButton(bool enable);
}
