using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

/// <summary>
/// The screen on which a player who bowls sets his field: one of those that suit the over, or one of his own, man by man. It can be opened
/// while he looks for a place to pitch the ball.
/// </summary>
public sealed partial class FieldingProfileSelector : Component
{
    public enum FPSEvent { Opened, Closed }

    public delegate void FPS_EVENT_CALLBACK(FPSEvent what);

    FPS_EVENT_CALLBACK? listeners;
    FielderController fielding = null!;
    BowlingController? bowling;
    MatchManager match = null!;

    // The nine men who can be placed, as a right-handed striker sees them. The first ones are those of the ring.
    List<Vector3> places = [];

    public bool IsActive { get; private set; }

    /// <summary>The player places his men himself. It lasts until the innings is over.</summary>
    public bool IsManualSelection { get; private set; }

    /// <summary>The field that the player has made, once he has.</summary>
    public FieldingProfile? ManualFieldingProfile { get; private set; }

    public FieldRules Rules { get; private set; }

    public bool CanOpen => !IsActive && bowling?.IsChoosingPitch == true && match.IsPlayerTeamBowling();

    public void RegisterFPSEventCallback(FPS_EVENT_CALLBACK callback) => listeners += callback;

    public void Open()
    {
        if (!CanOpen) return;
        var fields = fielding.SelectableFieldingProfiles;
        Rules = new(fields.Min(static field => field.OutFieldCount), fields.Max(static field => field.OutFieldCount));
        IsActive = true;
        match.EnableGameUI(false);
        Time.Hold(this);
        TakePlaces();
        listeners?.Invoke(FPSEvent.Opened);
    }

    /// <summary>Back to the game: the fielders run to their new places.</summary>
    public void OnCloseButtonClicked()
    {
        IsActive = false;
        Time.LetGo(this);
        match.EnableGameUI(true);
        if (IsManualSelection) ManualFieldingProfile = fielding.MakeField("Your field", places.FindAll(FieldRules.IsInRing), places.FindAll(static place => !FieldRules.IsInRing(place)));
        fielding.TakeField(IsManualSelection ? ManualFieldingProfile! : fielding.SelectableFieldingProfiles[fielding.SelectedFieldingProfileIndex]);
        listeners?.Invoke(FPSEvent.Closed);
    }

    /// <summary>Another of the fields that suit the over.</summary>
    public void Browse(int step)
    {
        fielding.SelectFieldingProfile(Math.Clamp(fielding.SelectedFieldingProfileIndex + step, 0, fielding.SelectableFieldingProfiles.Count - 1));
        TakePlaces();
    }

    public void OnSelectionToggle(bool isManual)
    {
        IsManualSelection = isManual;
        if (!isManual) Browse(0);
    }

    /// <summary>Puts a man somewhere else; the rules' objection when he has to stay where he is.</summary>
    public string? Place(int man, Vector3 place)
    {
        string? problem = WhyNot(man, place);
        if (problem == null) places[man] = place;
        return problem;
    }

    public void InningsReset()
    {
        IsManualSelection = false;
        ManualFieldingProfile = null;
    }

    string? WhyNot(int man, Vector3 place) => Rules.WhyNot(place, FieldRules.IsInRing(places[man]), [.. places.Where((_, other) => other != man)]);

    void TakePlaces()
    {
        if (fielding.GetCurrentFieldingProfile() is { } field) places = [.. field.InFieldLocations, .. field.OutFieldLocations];
    }

    protected override void OnCreate()
    {
        fielding = Object.Get<FielderController>()!;
        bowling = Host.Scenes.Find<BowlingController>();
        match = Host.Scenes.Find<MatchManager>()!;
    }
}
