using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The picture of the toss: two captains, the man between them, the coin, and the camera.</summary>
sealed class TossStage : Component
{
    const float Gravity = 98.1f;
    const float CoinSpeed = 92;
    const float GroundHeight = 0.3f;
    const float HandshakeReach = 3.6f;

    static readonly Shot overTheGround = new(new(220, 130, -420), new(0, 30, 60), 38, new(60, 46, -190), new(0, 12, 30), 34, 8);
    static readonly Shot arrival = new(new(9, 17, -10), new(0, 12.8f, 30), 27, new(4, 16, -3), new(0, 13.4f, 30), 24, 2.4f, 120);
    static readonly Shot coinInTheAir = new(new(-9, 8, 2), new(4, 15, 30), 38, new(-7, 8, 4), new(3, 22, 30), 40, 1, 120);
    static readonly Shot coinOnTheGround = new(new(-7, 8, 4), new(3, 22, 30), 40, new(-7, 13, -4), new(0, 11.6f, 30), 32, 0.6f, 120);
    static readonly Shot faces = new(new(3, 17, -6), new(0, 14, 30), 26, new(-1, 16.5f, -2), new(0, 14.2f, 30), 23, 5, 120);
    static readonly Shot handshake = new(new(-6, 14, -12), new(0, 11.5f, 30), 28, new(2, 15, -8), new(0, 12, 30), 26, 4, 120);

    // The finished bodies, by the function that chose their looks.
    readonly Dictionary<Func<Studio, Character>, BodyModel> bodies = [];
    readonly Prop coin = new(TossCoinModel.Model) { Visible = false };
    (Actor Man, Func<Studio, Character> Choice)[] people = [];
    Actor captain = null!;
    Actor opponent = null!;
    Actor referee = null!;
    Vector3 releasedFrom;
    double flickedAt;
    double shotBeganAt;
    bool hasLanded;
    bool isExpected;
    Shot shot = overTheGround;

    /// <summary>A move of the camera, from one place and target to another.</summary>
    readonly record struct Shot(
        Vector3 From,
        Vector3 Target,
        float View,
        Vector3 To,
        Vector3 LastTarget,
        float LastView,
        float Seconds,
        float Blur = 0
    );

    /// <summary>Whether everybody can be seen. A body that can't be made isn't waited for.</summary>
    public bool IsReady => !Host.HasWindow || Array.TrueForAll(people, person => CanBegin(person.Man));

    TossPeople Cast => field ??= Object.Require<TossView>().ChoosePeople();

    public void Expect()
    {
        if (isExpected || !Host.HasWindow)
            return;
        isExpected = true;
        foreach (var choose in (Func<Studio, Character>[])[Cast.Captain, Cast.Opponent, Cast.Referee])
        {
            var who = choose(Studio.Of(Host));
            BodyLoader
                .Of(Host)
                .Make(choose, studio => studio.Bodies.Make(who.Person, who.Dress).With(who.Headgear), body => Dress(choose, body));
        }
    }

    /// <summary>The camera comes down to the three people, and the referee greets them.</summary>
    public void Arrive()
    {
        Film(arrival);
        referee.Act(Cast.RefereeTalks, 0.4f);
        referee.LookAt(BesideFaceOf(captain));
        captain.LookAt(BesideFaceOf(referee));
        opponent.LookAt(BesideFaceOf(captain));
    }

    /// <summary>The other captain tosses, because the player has called.</summary>
    public void FlickCoin()
    {
        opponent.Motion.Happened += LetGo;
        opponent.Act("toss_coin", 0.3f);
        captain.Act("toss_watch", 0.3f);
        referee.Act(Cast.RefereeListens, 0.3f);
        captain.LookAt(null);
        opponent.LookAt(null);
        Film(coinInTheAir);
    }

    /// <summary>The winner is glad, the loser claps, and the referee turns to the winner.</summary>
    public void ShowJoy(bool playerWon)
    {
        var (winner, loser) = playerWon ? (captain, opponent) : (opponent, captain);
        winner.Mood = Mood.Glad;
        coin.Visible = false;
        winner.Act("toss_won", 0.3f);
        loser.Act("toss_lost", 0.4f);
        referee.Act(Cast.RefereeTalks, 0.3f);
        referee.LookAt(BesideFaceOf(winner));
        loser.LookAt(BesideFaceOf(winner));
        Film(faces);
    }

    /// <summary>The camera cuts to the captains, who now stand face to face.</summary>
    public void ShakeHands()
    {
        coin.Visible = false;
        foreach (var (man, side) in (ReadOnlySpan<(Actor, int)>)[(captain, -1), (opponent, 1)])
        {
            man.Object.Place = new(new(side * HandshakeReach, 0, 28), Turn.Yaw(-side * 90));
            man.Act("shake_hands", 0);
            man.LookAt(null);
        }
        referee.LookAt(null);
        Film(handshake);
    }

    protected override void OnCreate()
    {
        Expect();
        captain = Bring("captain", new(-7.5f, 0, 30), 152);
        opponent = Bring("opposing captain", new(7.5f, 0, 30), 208);
        referee = Bring("referee", new(0, 0, 35), 180);
        people = [(captain, Cast.Captain), (opponent, Cast.Opponent), (referee, Cast.Referee)];
        foreach (var (man, choice) in people)
            man.Body = bodies.GetValueOrDefault(choice);
        referee.Act(Cast.RefereeListens, 0);
        opponent.Motion.Play("stand", start: 3);
        Film(overTheGround);
        Host.Scenes.Find<BallLook>()?.IsUnseen = true;
        Host.View.Props.Add(coin);
    }

    protected override void OnLateStep()
    {
        FlyCoin();
        captain.Touch([opponent]);
        opponent.Touch([captain]);
        float part = Ease.Cross(Ease.Part((float)(Time.Now - shotBeganAt), 0, shot.Seconds));
        var camera = Host.View.Camera;
        camera.Position = Vector3.Lerp(shot.From, shot.To, part);
        camera.LookAt(Vector3.Lerp(shot.Target, shot.LastTarget, part));
        // A window of another shape sees more above and below, but the captains stay as large.
        camera.FieldOfView = ViewAngle.Stretched(float.Lerp(shot.View, shot.LastView, part), Host.Ui.Window.Height / Ui.Height);
        camera.Near = 1.5f;
        camera.BlurBeyond = shot.Blur;
    }

    protected override void OnSwitchedOff()
    {
        Host.View.Props.Remove(coin);
        Host.Scenes.Find<BallLook>()?.IsUnseen = false;
        foreach (var (man, _) in people)
            man.Object.Destroy(); // Their bodies take much memory.
        bodies.Clear();
    }

    Actor Bring(string name, Vector3 place, float yaw)
    {
        var person = Object.AddChild(name);
        person.Place = new(place, Turn.Yaw(yaw));
        var actor = person.Add<Actor>();
        actor.Act("stand", 0);
        return actor;
    }

    void Dress(Func<Studio, Character> choice, BodyModel body)
    {
        bodies[choice] = body;
        Host.View.Expected.Add(body);
        foreach (var (man, his) in people)
            if (his == choice)
                man.Body = body;
    }

    void LetGo(ClipEvent moment)
    {
        if (moment.Name != "release")
            return;
        opponent.Motion.Happened -= LetGo;
        releasedFrom = opponent.Joint(Bone.RightHand);
        flickedAt = Time.Now;
        coin.Visible = true;
        hasLanded = false;
        Ring("sounds/match/coin_flick");
    }

    void FlyCoin()
    {
        if (!coin.Visible)
            return;
        float time = (float)(Time.Now - flickedAt);
        float height = releasedFrom.Y + CoinSpeed * 0.5f * time - Gravity * 0.5f * time * time;
        bool lies = height <= GroundHeight;
        if (lies && !hasLanded)
        {
            Ring("sounds/match/coin_land");
            Film(coinOnTheGround);
        }
        hasLanded = lies;
        var middle = new Vector3(
            releasedFrom.X - 5 * MathF.Min(time, 1.1f),
            MathF.Max(height, GroundHeight),
            releasedFrom.Z - 2 * MathF.Min(time, 1.1f)
        );
        referee.LookAt(middle with { Y = MathF.Max(middle.Y, 12) });
        coin.Place = Matrix4x4.CreateRotationX(lies ? 0 : time * 34) * Matrix4x4.CreateTranslation(middle);
    }

    void Ring(string sound) => Host.Audio.Play(sound, SoundGroup.BatAndBall, SoundManager.EffectsVolume(Host.Preferences));

    bool CanBegin(Actor person) => person.CanBeSeen || (person.Body == null && !BodyLoader.Of(Host).IsBusy);

    // The captains look a little past each other, so that the camera sees their faces.
    static Vector3 BesideFaceOf(Actor other) => other.Joint(Bone.Head) - new Vector3(0, 0, 11);

    void Film(Shot next)
    {
        shot = next;
        shotBeganAt = Time.Now;
    }
}
