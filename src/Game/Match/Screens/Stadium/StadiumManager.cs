using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>The stadium of the match, with its grass, pitch, sky and crowd, and the rain.</summary>
sealed class StadiumManager : Component, IStadiumManager
{
    // The share of the crowd that stands while the bowler runs in.
    const float Calm = 0.08f;

    static readonly (string Pattern, string[] Stadiums)[] patterns =
    [
        ("p1", ["1", "2", "6", "7", "11", "17", "21", "22", "27"]),
        ("p2", ["4", "5", "8", "9", "16", "18", "19", "23", "24", "28", "29"]),
        ("p3", ["10", "14", "15", "20", "25", "26", "30"]),
        ("street1", ["3"]),
        ("school1", ["12"]),
        ("club1", ["13"]),
    ];

    static readonly Dictionary<string, string> stadiumPatterns = patterns
        .SelectMany(row => row.Stadiums, (row, stadium) => (stadium, row.Pattern))
        .ToDictionary();

    // In the order of the pitch codes, which count from 1.
    static readonly string[] pitches = ["green", "dead", "dusty", "common"];

    readonly Prop cover = new(RainCover.Model);
    readonly AudienceAnimation audience = new();
    string stadiumId = "1";
    GroundAndSky setting;
    uint evening;
    bool isUnderRainClouds;
    float rain;

    /// <summary>The ground in the stored set-up. Streets and school grounds have only one kind of pitch.</summary>
    public static GroundAndSky Chosen(PreferenceStore store)
    {
        var setup = MatchSetup.Read(store);
        var stadium = SettingOf(setup.StadiumId, setup.PitchType, setup.MatchTime);
        return ChosenGround.IsBeach(store) ? GroundAndSky.Beach(ChosenGround.BeachNumber(store), stadium.Sky) : stadium;
    }

    /// <summary>The ground of the stored set-up, with the sky of this match.</summary>
    public static GroundAndSky Tonight(Host host) => Chosen(host.Preferences).OnEvening(Evening(host));

    // Each opponent and each day has another evening sky. A match that is resumed on the same day keeps it.
    static uint Evening(Host host)
    {
        var setup = MatchSetup.Read(host.Preferences);
        return StableHash.Of(setup.OpponentTeamType + setup.OpponentTeamId + setup.StadiumId) + (uint)host.Time.Calendar().DayOfYear;
    }

    public static GroundAndSky SettingOf(string id, int pitchType, int matchTime)
    {
        int pitch = id is "3" or "12" ? GameData.PITCH_COMMON : pitchType;
        string grass = stadiumPatterns.GetValueOrDefault(id, "p1");
        string model = ResourcePaths.Stadium(id);
        string? sky = ResourcePaths.Sky(matchTime, id);
        string surface = pitches[Math.Clamp(pitch, 1, pitches.Length) - 1];
        return new GroundAndSky(model[(model.LastIndexOf('/') + 1)..], grass, $"{grass}_{surface}", sky ?? GroundAndSky.Home.Sky);
    }

    protected override void OnStart()
    {
        var setup = MatchSetup.Read(Host.Preferences);
        stadiumId = setup.StadiumId;
        setting = Tonight(Host);
        evening = Evening(Host);
        GroundLoader.Of(Host).Show(setting);
        SetMatchLighting(setup.MatchTime, isRainLight: false);
        EnableAudienceAnim(true);
        if (Host.HasWindow)
            DressCrowd(setup);
    }

    // Floodlights always cast shadows. The sun does so only at the highest level on a strong machine.
    bool HasRealShadows(int matchTime) =>
        matchTime is GameData.TIME_NIGHT or GameData.TIME_NIGHT_OVERCAST or GameData.TIME_DUSK
        || (GraphicsLevel.Stored(Host) >= GraphicsLevel.High && Host.Device.ProcessorCount >= 8);

    // The followers of both teams wear their team's shirts.
    void DressCrowd(MatchSetup setup)
    {
        var studio = Studio.Of(Host);
        Rgba Shirt(string type, string id, Rgba otherwise) =>
            studio.InMatch(ResourcePaths.Costume(type == "" ? "ODI" : type, id))?.ShirtOnScreen ?? otherwise;
        var crowd = Host.View.Crowd;
        crowd.Home = Shirt(setup.PlayerTeamType, setup.PlayerTeamId, crowd.Home);
        crowd.Away = Shirt(setup.OpponentTeamType, setup.OpponentTeamId, crowd.Away);
    }

    /// <summary>The light belongs to the sky. Only an overcast sky can darken for rain.</summary>
    public void SetMatchLighting(int matchTime, bool isRainLight)
    {
        isUnderRainClouds = isRainLight && matchTime is GameData.TIME_DAY_OVERCAST or GameData.TIME_NIGHT_OVERCAST;
        Host.View.HasHardShadows = !isUnderRainClouds && HasRealShadows(matchTime);
        SetSkybox(matchTime);
    }

    public void SetSkybox(int matchTime)
    {
        if (ResourcePaths.Sky(matchTime, stadiumId) is not { } sky)
            return;
        setting = (setting with { Sky = sky }).OnEvening(evening);
        GroundLoader.Of(Host).Show(setting, isUnderRainClouds);
    }

    /// <summary>Streets, schools and clubs have no stands.</summary>
    public void EnableAudienceAnim(bool enable) =>
        audience.IsEnabled = enable && (ChosenGround.IsBeach(Host.Preferences) || !ChosenGround.IsRough(stadiumId));

    public void StartRain(float intensity) => rain = Math.Clamp(intensity, 0, 1);

    public void StopRain() => rain = 0;

    public void BringRainCover(bool bring)
    {
        Host.View.Props.Remove(cover);
        if (bring)
            Host.View.Props.Add(cover);
    }

    protected override void OnFrame()
    {
        var crowd = Host.View.Crowd;
        audience.Advance(Time.Now);
        float mood = audience.IsEnabled ? audience.Excitement : Calm;
        crowd.Excitement += (mood - crowd.Excitement) * MathF.Min(Time.Delta * 2, 1);
        Host.View.Time += Time.Delta;
    }

    protected override void OnShow(Ui ui)
    {
        if (rain > 0)
            ui.Fill(new RainLook((int)(Time.Wall * 12) % 4), rain);
    }

    /// <summary>Slanting drops. Four pictures in turn make them fall.</summary>
    readonly record struct RainLook(int Turn) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, Tone.Night.Fade(0.35f));
            var chance = new Random(Turn);
            using var drop = Brush.Stroke(Tone.Chalk.Fade(0.28f), 2);
            for (int i = 0; i < 420; i++)
            {
                float x = chance.NextSingle() * width * 1.1f;
                float y = chance.NextSingle() * height;
                float length = 24 + chance.NextSingle() * 46;
                canvas.DrawLine(x, y, x - length * Space.Lean, y + length, drop);
            }
        }
    }
}
