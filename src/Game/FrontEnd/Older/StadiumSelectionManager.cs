/*
 * Lets the player step through the stadiums and choose pitch and weather below a card of the
 * chosen ground. The stadium is held as an index, which OnStart finds from the stored id, while
 * pitch and weather are read from the stored set-up in each call of Show. A change is written at
 * once through MatchSetup.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Stadiums;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Older;

/// <summary>The older choice of ground, pitch and weather, which is stored at once.</summary>
sealed class StadiumSelectionManager : Component
{
    static readonly string[] captions = [.. Stadium.All.Select(static stadium => stadium.Caption)];
    /// <summary>
    /// Pitch types count from 1, so type 1 has the name at 0.
    /// </summary>
    static readonly string[] pitches = [.. GameData.ODI_PITCH_TYPES.Select(static pitch => GameData.PITCH_TYPE_NAMES[pitch - 1])];
    static readonly string[] weathers = ["FINE", "CLOUDY"];

    int stadiumIndex;

    public void Show(Ui ui, Box box)
    {
        // The card leaves the height of two rows. Each cut takes its part from what the earlier
        // ones left, so their order makes the layout.
        ui.Show(Stadium.All[stadiumIndex].Card(Host) with { HasLock = false }, box.CutTop(box.Height - 2 * (Space.Large + Space.Near)));
        int chosen = ui.Stepper("STADIUM", captions, stadiumIndex, box.CutLeft(box.Width / 3).CenteredDown(Space.Large), loops: true);
        if (chosen != stadiumIndex)
        {
            stadiumIndex = chosen;
            MatchSetup.Choose(Host.Preferences, stadiumId: Stadium.All[chosen].Id);
        }
        var setup = MatchSetup.Read(Host.Preferences);
        int pitch = ui.Choice("Pitch", pitches, setup.PitchType - 1, box.CutTop(Space.Large)) + 1;
        int weather = ui.Choice("Weather", weathers, setup.Weather - 1, box.CutTop(Space.Large)) + 1;
        if ((pitch, weather) != (setup.PitchType, setup.Weather))
            MatchSetup.Choose(Host.Preferences, pitchType: pitch, weather: weather);
    }

    protected override void OnStart()
    {
        string stored = MatchSetup.Read(Host.Preferences).StadiumId;
        // An unknown id gives -1, which becomes the first stadium.
        stadiumIndex = Math.Max(Stadium.All.ToList().FindIndex(stadium => stadium.Id == stored), 0);
        ChosenGround.ChooseStadium(Host.Preferences, stored);
    }
}
