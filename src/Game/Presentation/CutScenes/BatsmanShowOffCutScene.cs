/*
 * Chooses one of three films for a batsman's milestone and plays it under cheers and applause,
 * with his card as the caption.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Presentation.CutScenes.Captions;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>A batsman celebrates his fifty or his hundred.</summary>
sealed class BatsmanShowOffCutScene : CutScene, IBatsmanShowOffCutScene
{
    // Batsmen of this country give thanks on their knees.
    const string KneelingCountry = "PAK_";

    const float ApplauseSeconds = 7;

    public enum Century
    {
        Half,
        Full,
    }

    public void StartBatsmanShowOffScene(Century century, string flag, BatsmanScore card, Action callback)
    {
        var hero = BatsmanOf(card.id);
        // The fifty is checked first, so the country matters only for a hundred. It is read from
        // the start of the face's id, with case respected.
        string scene =
            century == Century.Half ? "BatsmanShowOff_HalfCentury"
            : hero.GetProfile().faceId.StartsWith(KneelingCountry, StringComparison.Ordinal) ? "BatsmanShowOff_FullCentury_Kneeling"
            : "BatsmanShowOff_FullCentury";
        Sounds.Cheer(1);
        Sounds.Applaud(ApplauseSeconds);
        // Keeps the card's caption but blanks its note.
        Runner.Play(scene, callback, hero, CricketerCaption.OfCard(Badge(flag), card) with { Note = "" });
    }
}
