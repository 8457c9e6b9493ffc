namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>The ground with its sky, its crowd and its rain. A match without a picture can do without all of it.</summary>
interface IStadiumManager
{
    /// <summary>Sets light and sky for a time of day. Overcast times have a darker light for rain.</summary>
    void SetMatchLighting(int matchTime, bool isRainLight) { }

    void SetSkybox(int matchTime) { }
    void EnableAudienceAnim(bool enable) { }

    /// <summary>From 0 to 1.</summary>
    void StartRain(float intensity) { }

    void StopRain() { }

    void BringRainCover(bool bring) { }
}
