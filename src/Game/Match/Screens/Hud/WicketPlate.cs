using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>
/// Tells who is out and how as soon as the wicket has fallen. The umpire raises his finger only seconds later, and a player who goes on at
/// once doesn't see it.
/// </summary>
sealed class WicketPlate : Component
{
    // The player first sees the wicket fall, and then reads how.
    const double DelaySeconds = 0.25;

    // The ball whose wicket the plate tells.
    BallInPlay? told;

    CurtainCaption plate;
    bool isToldByCurtain;

    MatchEngine Engine => field ??= Require<MatchManager>().Engine;
    ICurtain Curtain => field ??= Require<ICurtain>();

    /// <summary>Whether it takes the place above the score.</summary>
    public bool IsShown { get; private set; }

    protected override void OnShow(Ui ui)
    {
        IsShown = false;
        var ball = Engine.InPlay;
        if (ball is not { IsDecided: true, HasEnded: false, PendingWicket: var (batsmanId, _) })
            return;
        if (told != ball)
            (told, plate, isToldByCurtain) = (ball, PlateOf(Engine.Dismissals.SeenCard.GetBatsmanScore(batsmanId)), false);
        if (Curtain.IsCurtainEventLive)
            isToldByCurtain = true;
        float age = (float)(Time.Now - ball.ResultTime - DelaySeconds);
        IsShown = age > 0 && !isToldByCurtain;
        if (IsShown)
            ui.Show(plate, VisualAnimations.UnderOut(ui, age));
    }

    CurtainCaption PlateOf(BatsmanScore card) =>
        new(
            TeamBadge.Of(Host, Engine.Participants.Batting.BattingTeam.flag),
            Initials.Of(card.name),
            $"{card.runs} ({card.balls})",
            CardWords.Of(Initials.Of(card.wicketBy))
        );
}
