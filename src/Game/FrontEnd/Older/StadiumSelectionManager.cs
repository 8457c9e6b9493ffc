using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Stadiums;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Older;

/// <summary>The older picker of ground, pitch and weather: it shows what is stored, and stores what is pressed.</summary>
public sealed class StadiumSelectionManager : Component
{
    static readonly string[] captions = [.. Stadium.All.Select(static stadium => stadium.Caption)];
    static readonly string[] pitches = [.. GameData.ODI_PITCH_TYPES.Select(static pitch => GameData.PITCH_TYPE_NAMES[pitch - 1])];
    static readonly string[] weathers = ["FINE", "CLOUDY"];

    int stadiumIndex;

    public void Show(Ui ui, Box box)
    {
        ui.Show(Stadium.All[stadiumIndex].Card(Host) with { HasLock = false }, box.CutTop(box.Height - 2 * (Space.Large + Space.Near)));
        int chosen = ui.Stepper("STADIUM", captions, stadiumIndex, box.CutLeft(box.Width / 3).CenteredDown(Space.Large), loops: true);
        if (chosen != stadiumIndex)
            Host.Preferences.Set(GameData.PREFS_SELECTED_STADIUM, Stadium.All[stadiumIndex = chosen].Id);
        Choose(ui, "Pitch", pitches, GameData.PREFS_PITCH_TYPE, box.CutTop(Space.Large));
        Choose(ui, "Weather", weathers, GameData.PREFS_PITCH_WEATHER, box.CutTop(Space.Large));
    }

    protected override void OnStart()
    {
        string stored = Host.Preferences.Get(GameData.PREFS_SELECTED_STADIUM, "1");
        stadiumIndex = Math.Max(Stadium.All.ToList().FindIndex(stadium => stadium.Id == stored), 0);
        ChosenGround.ChooseStadium(Host.Preferences, stored);
    }

    /// <summary>The stored code counts from 1.</summary>
    void Choose(Ui ui, string title, string[] options, string key, Box row)
    {
        int stored = Host.Preferences.Get(key, 1),
            chosen = ui.Choice(title, options, stored - 1, row) + 1;
        if (chosen != stored)
            Host.Preferences.Set(key, chosen);
    }
}
