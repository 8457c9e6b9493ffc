/*
 * Gives cut scenes their shared access to the runner, match, commentary, batting and sounds, each
 * looked up at first use and then kept. The helpers build on these to find a batsman, choose his
 * caption or take photos.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes.Captions;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>Base of everything that starts cut scenes. It chooses the script, its hero, its captions and its commentary.</summary>
abstract class CutScene : Component
{
    protected const int GalleryPhoto = 1;
    protected const int NewsPhoto = 2;

    protected CutSceneRunner Runner => field ??= Require<CutSceneRunner>();
    protected IBroadcastMatch Match => field ??= Require<IBroadcastMatch>();
    protected ICommentator Commentary => field ??= Require<ICommentator>();
    protected BattingLineup Batting => field ??= Require<BattingController>().Lineup;
    protected SoundManager Sounds => field ??= Require<SoundManager>();

    protected TeamBadge Badge(string flag) => TeamBadge.Of(Host, flag);

    /// <summary>
    /// An id that isn't the striker's gives the non-striker, even if it is not his either, so pass
    /// only the id of one of the two at the wicket.
    /// </summary>
    protected Batsman BatsmanOf(int id) => Batting.Striker.Id == id ? Batting.Striker : Batting.NonStriker;

    /// <summary>Whether this is the career batsman in the last match of his career.</summary>
    protected bool Retires(int batsmanId) =>
        Match.IsMyCareerBatsmanRetired() && Match.IsMyCareerBatsman(new() { id = batsmanId, teamId = Batting.BattingTeam.id });

    protected CricketerCaption Introduction(string flag, XMLGamePlayers.Player batsman) =>
        Match.IsMyCareerBatsman(batsman)
            ? CricketerCaption.OfCareer(Badge(flag), batsman.name, Match.CareerFigures)
            : CricketerCaption.OfBatsman(Badge(flag), batsman);

    /// <summary>
    /// Both pictures are asked for with the same delay, one for the gallery and one for the news.
    /// </summary>
    protected void TakePhotos(float delay)
    {
        Match.CaptureScreenshot(delay, GalleryPhoto);
        Match.CaptureScreenshot(delay, NewsPhoto);
    }
}
