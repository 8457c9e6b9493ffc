using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>
/// The screens of the stadium show an advert until play begins, then keep in step with the score strip. A background thread paints them.
/// </summary>
sealed class BigScreens : Component
{
    (string Team, ScoreSnapshot Score) painted;
    Task<PictureData>? painting;
    IMatchAdverts? adverts;
    ILook? board;

    MatchManager Match => field ??= Require<MatchManager>();
    ScorePanel Strip => field ??= Require<ScorePanel>();
    ShownScore Shown => field ??= Require<ShownScore>();
    bool IsBeforePlay => Match.CurrentGameStatus != MatchManager.GameStatus.GameStarted && painted.Team == null;

    protected override void OnStart() => adverts = Host.Scenes.Find<IMatchAdverts>();

    protected override void OnFrame()
    {
        // Whoever takes pictures doesn't want an old score in them.
        if (painting is { IsCompletedSuccessfully: true } || (painting != null && ArtThreads.AreHurried))
        {
            Host.View.BigScreen = painting.Result;
            painting = null;
        }
        if (!Host.HasWindow || painting != null)
            return;
        if (adverts != null && IsBeforePlay)
            ShowBoard(adverts);
        else
            ShowScore();
    }

    void ShowBoard(IMatchAdverts source)
    {
        var poster = source.Board;
        if (poster.Equals(board))
            return;
        if (board == null)
            source.OnBoardShown();
        board = poster;
        painting = ArtThreads.Run(() => ScoreScreen.Paint(poster));
    }

    void ShowScore()
    {
        var now = Shown.Now;
        if (Strip.Team == "" || painted == (Strip.Team, now))
            return;
        painted = (Strip.Team, now);
        var (first, second) = (now.First, now.Second);
        string runs = $"{now.Runs}-{now.Wickets}";
        Paint(new(Strip.Team, runs, Initials.Of(first.Name), $"{first.Runs}", Initials.Of(second.Name), $"{second.Runs}"));
    }

    void Paint(ScoreLines lines)
    {
        var color = Host.View.Crowd.Home;
        // Not with other art, which waits while the machine is busy: the score would be an old one for seconds.
        painting = Task.Run(() => ScoreScreen.Paint(lines, color));
    }

    protected override void OnDestroy() => Host.View.BigScreen = null;
}
