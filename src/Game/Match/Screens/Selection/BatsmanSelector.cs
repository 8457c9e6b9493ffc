/*
 * Fills a list with a side's batsmen, lets the computer pick, and hands the result to one of two
 * callbacks. The caller sets both callbacks, then calls Reset, InitializeBatsmenSelectionScreen
 * and Show in that order. While no man of the side is out, the two places for openers are filled;
 * afterwards one new batsman is chosen. Presses arrive through ItemSelected, and OnOK closes the
 * screen and reports, also when the time runs out.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>
/// Chooses the opening pair, and the next batsman after a wicket. The computer always makes a choice, and the player may change it when his
/// side bats.
/// </summary>
sealed class BatsmanSelector() : SelectorScreen<BatsmanSelectorItem>("batsmen")
{
    public const string STRIKER = "STRIKER";
    public const string NON_STRIKER = "NON STRIKER";

    BatsmanSelectorItem? strikerItem;
    BatsmanSelectorItem? nonStrikerItem;
    BatsmanSelectorItem? newBatsman;
    bool isOpening;
    string lastWicket = "";

    public Action<XMLGamePlayers.Player, XMLGamePlayers.Player>? BatsmenSelected { get; set; }

    public Action<XMLGamePlayers.Player>? NewBatsmanSelected { get; set; }

    public bool CanConfirm => isOpening ? strikerItem != null && nonStrikerItem != null : newBatsman != null;

    protected override string Title => "SELECT BATSMEN";

    /// <summary>
    /// The new batsman comes first because strikerItem or nonStrikerItem is also set after a
    /// wicket, to the man still at the crease.
    /// </summary>
    protected override BatsmanSelectorItem? Featured => newBatsman ?? strikerItem ?? nonStrikerItem;

    protected override string Footnote =>
        !isOpening ? lastWicket
        : CanChoose ? "To change an opener, press him, then another man"
        : "";

    protected override string? WhatIsMissing => CanConfirm ? null : "Two batsmen open the innings";

    private protected override ChoiceRow.Headings Headings => new("BATSMEN", "BATTING STYLE");

    public void Reset()
    {
        // Initialization only appends rows and fills empty places, so without this the last
        // selection would stay in the list.
        Rows.Clear();
        strikerItem = nonStrikerItem = newBatsman = null;
    }

    /// <param name="enableSelection">False if the pair at the crease only has to be confirmed, as after a resume.</param>
    public void InitializeBatsmenSelectionScreen(Score.Team team, bool enableManualSelection, bool enableSelection)
    {
        SetTeam(team.team);
        CanChoose = enableManualSelection && enableSelection;
        WhyNoChoice = enableSelection ? WhoHasChosen(team.team) : "AT THE CREASE";
        isOpening = !team.batsmenScore.Values.Any(card => card.isOut);
        lastWicket = Require<MatchManager>().Engine.InPlay.Dismissed is { } dismissed
            ? $"{dismissed.name}  {CardWords.Of(Initials.Of(dismissed.wicketBy))}  {dismissed.runs} ({dismissed.balls})"
            : "";
        foreach (var player in team.team.players)
        {
            var card = team.batsmenScore[player.id];
            // The order matters: a man who is out gets that reason even if his card still says he
            // is playing. Both reasons keep him from being chosen.
            var (info, whyNot) =
                card.isOut ? ("OUT", "He is out")
                : card.isPlaying ? ("NOT OUT", "He is at the crease")
                : ("", null);
            var item = new BatsmanSelectorItem(player) { PlayerInfo = info, WhyNot = whyNot };
            Rows.Add(item);
            if (!card.isPlaying)
                continue;
            // The first striker found takes the striker's place; any other man at the crease goes
            // to the second place.
            if (card.isStriker && strikerItem == null)
                strikerItem = item;
            else
                nonStrikerItem = item;
        }
        if (enableSelection)
            ChooseByComputer();
    }

    /// <summary>
    /// While opening, a press on a chosen man empties his place and the next press fills it. With
    /// both places full, a press on a third man does nothing.
    /// </summary>
    public override void ItemSelected(BatsmanSelectorItem item)
    {
        if (!MayChoose(item))
            return;
        if (!isOpening)
            ChooseNext(item);
        else if (item.IsChosen)
            Release(item);
        else if (strikerItem == null)
            ChooseOpener(ref strikerItem, item, STRIKER);
        else if (nonStrikerItem == null)
            ChooseOpener(ref nonStrikerItem, item, NON_STRIKER);
    }

    /// <summary>
    /// newBatsman stays null while openers are chosen, so a second press on an opener releases him
    /// instead of confirming.
    /// </summary>
    protected override bool CompletesChoice(BatsmanSelectorItem item) => item == newBatsman;

    public override void OnOK()
    {
        if (!IsOpen || !CanConfirm)
            return;
        // Closing comes before the callback, so that a screen opened by the callback isn't closed
        // again here.
        Close();
        if (isOpening)
            BatsmenSelected?.Invoke(strikerItem!.Profile, nonStrikerItem!.Profile);
        else
            NewBatsmanSelected?.Invoke(newBatsman!.Profile);
    }

    protected override void OnTimeOut()
    {
        // Only empty places are filled, so what the player has chosen stays. A released opener is
        // free again and may be picked anew.
        if (!CanConfirm)
            ChooseByComputer();
        OnOK();
    }

    // Takes the first men of the side who can come in.
    void ChooseByComputer()
    {
        var free = Rows.FindAll(static item => item is { WhyNot: null, IsChosen: false });
        if (!isOpening)
        {
            if (free.Count > 0)
                ChooseNext(free[0]);
            return;
        }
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
        // The old mark is cleared before the new one is set, so choosing the same man twice leaves
        // him marked.
        if (newBatsman != null)
            newBatsman.IsChosen = false;
        newBatsman = item;
        item.IsChosen = true;
    }

    static void ChooseOpener(ref BatsmanSelectorItem? place, BatsmanSelectorItem item, string info)
    {
        place = item;
        item.IsChosen = true;
        item.PlayerInfo = info;
    }

    void Release(BatsmanSelectorItem item)
    {
        // The else branch relies on the caller: while opening, a chosen item is one of the two
        // openers.
        if (item == strikerItem)
            strikerItem = null;
        else
            nonStrikerItem = null;
        item.IsChosen = false;
        item.PlayerInfo = "";
    }
}
