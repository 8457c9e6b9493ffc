/*
 * Shows the chapters of a career as a row of cards and leads from an unlocked one to its
 * challenges. OnStart makes the cards from the stored progress, DrawContent shows them and passes
 * a press to Choose, and Choose checks the chapter again before it fills the challenges page and
 * switches to it. Chapters count from 1 and cards from 0, so the index shifts by one between them.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Career.Challenges.Chapters;

/// <summary>A career as a ladder of chapters, each a run of challenges. No menu leads here.</summary>
sealed class MyCareerChaptersScrollController : MenuPage
{
    /// <summary>The chapters after this one are still to come.</summary>
    const int LastReadyChapter = 3;

    /// <summary>
    /// There may be more chapters than pictures: CardOf goes round, so chapter 9 has the picture of
    /// chapter 1.
    /// </summary>
    static readonly string[] pictures = ["ground_c", "career", "mode_16", "quick_match", "ground_a", "crowd", "ground_b", "tournaments"];

    readonly CardRow row = new("chapters");
    PhotoCard[] cards = [];

    protected override string Title => "CHAPTERS";
    protected override string Note => "From the street to the World Cup";

    /// <summary>
    /// Progress alone isn't enough: a player who has unlocked chapter 4 still can't enter it while
    /// LastReadyChapter is 3.
    /// </summary>
    public bool IsChapterUnlocked(int chapter) =>
        chapter <= LastReadyChapter && chapter <= Host.Preferences.Unlocked(GameData.S_MYCAREER_LASTUNLOCKED_CHAPTER_ID);

    /// <summary>Shows a chapter as open.</summary>
    public void UpdateUnlockStatusToList(int formatId)
    {
        // Numbers outside the row are ignored, and so is a call before OnStart has made the cards.
        // This changes the card's look, while Choose goes by the stored progress.
        if (formatId >= 1 && formatId <= cards.Length)
            cards[formatId - 1] = cards[formatId - 1] with { IsShut = false, HasLock = false };
    }

    public override void GoBack() => Host.Scenes.Load(SceneNames.LoadingHome);

    /// <summary>
    /// The names are looked up by number as text, so their keys must run from "1" to the count
    /// without a gap.
    /// </summary>
    protected override void OnStart() => cards = [.. Enumerable.Range(1, GameData.ZVT_MYCAREER_CHAPTER_NAMES.Count).Select(CardOf)];

    protected override void DrawContent(Ui ui, Box content)
    {
        if (row.Show(ui, content, cards.Length, index => cards[index]) is { } pressed)
            Choose(pressed + 1);
    }

    PhotoCard CardOf(int chapter)
    {
        bool isShut = !IsChapterUnlocked(chapter);
        var picture = Postcard.Of(Host, pictures[(chapter - 1) % pictures.Length]);
        var card = new PhotoCard(picture, GameData.ZVT_MYCAREER_CHAPTER_NAMES[$"{chapter}"].ToUpperInvariant(), $"CHAPTER {chapter}");
        // A chapter that isn't ready says so, whatever the progress; the others show a lock until
        // they are unlocked.
        return chapter > LastReadyChapter ? CardRow.ComingSoon(card) : card with { IsShut = isShut, HasLock = isShut };
    }

    void Choose(int chapter)
    {
        if (!IsChapterUnlocked(chapter))
        {
            Host.Ui.Notice(chapter > LastReadyChapter ? "This chapter is still to come" : "Complete the chapter before it first");
            return;
        }
        var challenges = Require<MyCareerChallengesScrollController>();
        challenges.SetChapter(chapter);
        SwitchTo(challenges);
    }
}
