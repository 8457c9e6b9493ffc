/*
 * Ignores light, sky, audience, rain and covers, so a match can ask for any of them without a
 * stadium being built, and nothing is kept.
 */
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where there is no ground.</summary>
sealed class NoStadium : Component, IStadiumManager
{
    public void SetMatchLighting(int matchTime, bool isRainLight) { }

    public void SetSkybox(int matchTime) { }

    public void EnableAudienceAnim(bool enable) { }

    public void StartRain(float intensity) { }

    public void StopRain() { }

    public void BringRainCover(bool bring) { }
}
