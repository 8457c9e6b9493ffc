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
/// The screens of the stadium show an advert until play begins, and then the same score as the strip. A background thread paints them.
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
        // While screenshots are taken, this waits for the painting, so that they don't show an old score.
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
        // Not on the threads for other art, which wait while the machine is busy. The score would be seconds late.
        painting = Task.Run(() => ScoreScreen.Paint(lines, color));
    }

    protected override void OnDestroy() => Host.View.BigScreen = null;
}
