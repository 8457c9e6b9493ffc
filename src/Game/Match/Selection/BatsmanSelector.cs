/*
 * Holds one side's batsmen and settles either the opening pair or the one who comes in after a
 * wicket. InitializeBatsmenSelectionScreen builds the items and, when selection is on, makes a
 * first choice by itself; Show then starts the countdown. Presses arrive through ItemSelected and
 * may move the choice, until OnOK or the end of the countdown hides the page and reports the
 * result to one of two callbacks. Items are only appended, so Reset has to come before each new
 * initialization.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Selection;

/// <summary>
/// Chooses the opening pair, and the next batsman after a wicket. The computer always makes a choice; the player may change it when
/// his side bats.
/// </summary>
public sealed partial class BatsmanSelector : Component
{
    public const string STRIKER = "STRIKER";
    public const string NON_STRIKER = "NON STRIKER";

    readonly List<BatsmanSelectorItem> items = [];
    readonly Countdown countdown = new();
    /// <summary>
    /// While nobody is out, the first two decide whether the choice is complete. After a wicket
    /// only newBatsman does, though the others may still hold batsmen at the crease.
    /// </summary>
    BatsmanSelectorItem? strikerItem,
        nonStrikerItem,
        newBatsman;
    bool isOpening,
        isManual;

    /// <summary>Hears of the opening pair.</summary>
    public Action<XMLGamePlayers.Player, XMLGamePlayers.Player>? BatsmenSelected { get; set; }

    /// <summary>Hears of the next batsman.</summary>
    public Action<XMLGamePlayers.Player>? NewBatsmanSelected { get; set; }

    public bool IsShown { get; private set; }
    public string Country { get; private set; } = "";
    public string Flag { get; private set; } = "";

    /// <summary>The choice is complete.</summary>
    public bool CanConfirm => isOpening ? strikerItem != null && nonStrikerItem != null : newBatsman != null;

    public IReadOnlyList<BatsmanSelectorItem> Items => items;

    public void Reset()
    {
        items.Clear();
        strikerItem = nonStrikerItem = newBatsman = null;
    }

    /// <param name="enableSelection">Off when the pair at the crease is only to be confirmed, as after a resume.</param>
    public void InitializeBatsmenSelectionScreen(Score.Team team, bool enableManualSelection, bool enableSelection)
    {
        (Country, Flag) = (team.team.country, team.team.flag);
        // Both flags are needed. Without manual play no row is selectable.
        isManual = enableManualSelection && enableSelection;
        isOpening = !team.batsmenScore.Values.Any(card => card.isOut);
        foreach (var player in team.team.players)
        {
            var card = team.batsmenScore[player.id];
            var item = new BatsmanSelectorItem(player)
            {
                IsDisabled = card.isOut,
                IsGrayedOut = card.isPlaying,
                PlayerInfo = card.isOut ? "OUT" : "",
                IsSelectable = isManual && !card.isOut && !card.isPlaying,
            };
            items.Add(item);
            if (!card.isPlaying)
                continue;
            // The first card marked as striker takes that place, and another card in play goes to
            // the non-striker. These items are grayed out but not toggled, so a press can't
            // release them.
            if (card.isStriker && strikerItem == null)
                strikerItem = item;
            else
                nonStrikerItem = item;
        }
        if (enableSelection)
            ChooseByComputer();
    }

    public void Show(bool enable)
    {
        IsShown = enable;
        countdown.Start(this, enable);
    }

    /// <summary>The player touches a row.</summary>
    public void ItemSelected(BatsmanSelectorItem item)
    {
        // No return is needed here: without manual play no item is selectable, so the next test
        // ends the method.
        if (!isManual)
            OnOK(); // the other side's choice is only shown: any press goes on
        if (!item.IsSelectable)
            return;
        // Say A is striker and B non-striker. Pressing C does nothing while both places are full;
        // pressing A frees his place, and C then becomes striker while B stays.
        if (!isOpening)
            ChooseNext(item);
        else if (item.IsToggled)
            Release(item);
        else if (strikerItem == null)
            ChooseOpener(ref strikerItem, item, STRIKER);
        else if (nonStrikerItem == null)
            ChooseOpener(ref nonStrikerItem, item, NON_STRIKER);
    }

    public BatsmanSelectorItem? GetItem(int playerId) => items.Find(item => item.Profile.id == playerId);

    /// <summary>The choice is confirmed.</summary>
    public void OnOK()
    {
        if (!IsShown || !CanConfirm)
            return;
        // Hidden before the callback runs, so a second OnOK stops at the test above, and a
        // callback that shows the page again isn't undone.
        Show(false);
        if (isOpening)
            BatsmenSelected?.Invoke(strikerItem!.Profile, nonStrikerItem!.Profile);
        else
            NewBatsmanSelected?.Invoke(newBatsman!.Profile);
    }

    protected override void OnFrame()
    {
        if (!countdown.IsOver(Time))
            return;
        // A player who has released an opener may run out of time with a place empty. The computer
        // fills it; a complete choice is left as it is.
        if (!CanConfirm)
            ChooseByComputer();
        OnOK();
    }

    // The first of the side who can come in.
    void ChooseByComputer()
    {
        // Toggled items are left out so that one batsman can't take both opening places.
        var free = items.FindAll(item => !item.IsDisabled && !item.IsGrayedOut && !item.IsToggled);
        if (!isOpening)
        {
            if (free.Count > 0)
                ChooseNext(free[0]);
            return;
        }
        // Only empty places are filled: if the striker is kept, the first free item becomes
        // non-striker and the rest of the loop changes nothing.
        foreach (var item in free)
        {
            if (strikerItem == null)
                ChooseOpener(ref strikerItem, item, STRIKER);
            else if (nonStrikerItem == null)
                ChooseOpener(ref nonStrikerItem, item, NON_STRIKER);
        }
    }

    void ChooseNext(BatsmanSelectorItem item)
    {
        if (newBatsman != null)
            newBatsman.IsToggled = false;
        newBatsman = item;
        item.IsToggled = true;
    }

    static void ChooseOpener(ref BatsmanSelectorItem? place, BatsmanSelectorItem item, string info)
    {
        place = item;
        (item.IsToggled, item.PlayerInfo) = (true, info);
    }

    void Release(BatsmanSelectorItem item)
    {
        if (item == strikerItem)
            strikerItem = null;
        else
            nonStrikerItem = null;
        (item.IsToggled, item.PlayerInfo) = (false, "");
    }
}
