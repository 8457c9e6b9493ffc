using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>One of the two batsmen on the field.</summary>
public interface IBatsman : IPlayer
{
    int Id { get; }
    bool IsLeftHand { get; }

    bool IsWearingCap();
    bool IsWearingHat();
    bool IsWearingHelmet();
    void WearCap();
    void WearHat();
    void WearHelmet();

    /// <summary>Raises his confidence.</summary>
    void DrinkWater();

    BatsmanGear Gear { get; set; }

    int GetCurrentBatId();

    void SetBat(int id);

    /// <summary>Puts other stickers on his bat.</summary>
    void SetBatTexture(int id);
}
