using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>The older way into a challenge: one record in a file of its own, played without the list and without energy.</summary>
sealed class ChallengeController : MenuPage
{
    const float CardWidth = 880;

    readonly ChallengeParcer parser = new();
    ChallengesCellData? shown;

    protected override string Title => "CHALLENGE";
    protected override SKColor GroundColor => shown?.TeamA.Dusk ?? Tone.Raised;

    ChallengeLoader Loader => field ??= Require<ChallengeLoader>();

    public void LoadChallenge()
    {
        if (parser.LoadChallenge() is not { } challenge)
            return;
        Loader.Keep(challenge); // The match looks for it there.
        Loader.LoadChallenge(challenge);
    }

    public void LoadHome() => Host.Scenes.Load(SceneNames.LoadingHome);

    public override void GoBack() => LoadHome();

    // Without a record of its own it takes the challenge that was chosen last.
    protected override void OnStart()
    {
        if (parser.LoadChallenge() == null)
            Loader.GetCurrentChallenge()?.Save(ChallengeParcer.XML_FILE);
        if (parser.LoadChallenge() is { } challenge)
            shown = ChallengesCellData.Of(Host, 1, challenge, ChallengeState.Open);
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        using (Enter(1))
        {
            if (shown is { } data)
                ui.Show(new ChallengeCard(data), content.CenteredAcross(CardWidth));
            else
                ui.Write("No challenge has been chosen yet", content, Face.Head, Tone.Muted, Align.Center);
        }
        if (ui.NextButton("PLAY", whyNot: shown == null ? "There is no challenge to play" : null))
            LoadChallenge();
    }
}
