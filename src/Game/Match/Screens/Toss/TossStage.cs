/*
 * Puts the people and the coin of the toss into the scene and moves them when TossSequence goes a
 * step on. Expect orders the bodies, which Dress receives as they are finished, before or after
 * OnCreate has made the actors. Arrive, FlickCoin, ShowJoy and ShakeHands then start clips, looks
 * and camera shots. The release event of the opponent's clip lets the coin go, and OnLateStep
 * flies it and moves the camera. OnSwitchedOff takes the coin and the people away.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>What is seen of the toss: two captains, the man between them, and the coin.</summary>
sealed class TossStage : Component
{
    /// <summary>
    /// With CoinSpeed, the coin is highest 46 / 98.1 = 0.47 seconds after its release, about 10.8
    /// units above the hand.
    /// </summary>
    const float Gravity = 98.1f;

    // How fast the coin leaves the hand, in units a second.
    const float CoinSpeed = 46;

    const float GroundHeight = 0.3f;
    const float HandshakeReach = 3.6f;

    // The finished bodies, by the function that describes the person.
    readonly Dictionary<Func<Studio, Character>, BodyModel> bodies = [];
    /// <summary>
    /// Visible also says whether the coin is in play: FlyCoin does nothing without it.
    /// </summary>
    readonly Prop coin = new(TossCoinModel.Model) { Visible = false };
    (Actor Man, Func<Studio, Character> Choice)[] people = [];
    Actor captain = null!;
    Actor opponent = null!;
    Actor referee = null!;
    Vector3 releasedFrom;
    double flickedAt;
    bool hasLanded;
    bool isExpected;

    /// <summary>Whether everybody can be seen. A body that can't be made isn't waited for.</summary>
    public bool IsReady => !Host.HasWindow || Array.TrueForAll(people, person => CanBegin(person.Man));

    TossCamera Camera => field ??= new(Host);
    /// <summary>
    /// Kept after the first use, because these functions are the keys of bodies and are compared in
    /// Dress: a second ChoosePeople could give functions that equal none of them.
    /// </summary>
    TossPeople Cast => field ??= Object.Require<TossSequence>().ChoosePeople();

    /// <summary>Begins to make the bodies, long before the toss.</summary>
    public void Expect()
    {
        // OnCreate calls this again, and without a window nobody needs a body.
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
        Camera.Film(TossCamera.Arrival);
        referee.Act(Cast.RefereeTalks, 0.4f);
        // The points are where the heads are now, and don't follow them.
        referee.LookAt(BesideFaceOf(captain));
        captain.LookAt(BesideFaceOf(referee));
        opponent.LookAt(BesideFaceOf(captain));
    }

    /// <summary>The other captain tosses, because the player has called.</summary>
    public void FlickCoin()
    {
        // Subscribed before the clip starts, so that its release can't be missed.
        opponent.Motion.Happened += LetGo;
        opponent.Act("toss_coin", 0.3f);
        captain.Act("toss_watch", 0.3f);
        referee.Act(Cast.RefereeListens, 0.3f);
        captain.LookAt(null);
        opponent.LookAt(null);
        Camera.Film(TossCamera.CoinInTheAir);
    }

    /// <summary>The winner is glad, the loser claps, and the referee turns to the winner.</summary>
    public void ShowJoy(bool playerWon)
    {
        var (winner, loser) = playerWon ? (captain, opponent) : (opponent, captain);
        winner.Mood = Mood.Glad;
        // This also ends FlyCoin, which would otherwise turn the referee to the coin again in each
        // late step.
        coin.Visible = false;
        winner.Act("toss_won", 0.3f);
        loser.Act("toss_lost", 0.4f);
        referee.Act(Cast.RefereeTalks, 0.3f);
        referee.LookAt(BesideFaceOf(winner));
        loser.LookAt(BesideFaceOf(winner));
        Camera.Film(TossCamera.Faces);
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
        Camera.Film(TossCamera.Handshake);
    }

    protected override void OnCreate()
    {
        Expect();
        captain = Bring("captain", new(-7.5f, 0, 30), 152);
        opponent = Bring("opposing captain", new(7.5f, 0, 30), 208);
        referee = Bring("referee", new(0, 0, 35), 180);
        people = [(captain, Cast.Captain), (opponent, Cast.Opponent), (referee, Cast.Referee)];
        // Bodies finished before the actors existed are waiting here; the others are still null
        // and come through Dress.
        foreach (var (man, choice) in people)
            man.Body = bodies.GetValueOrDefault(choice);
        referee.Act(Cast.RefereeListens, 0);
        // Starts later in the clip than the captain, so the two don't move in step.
        opponent.Motion.Play("stand", start: 3);
        Camera.Film(TossCamera.OverTheGround);
        Host.Scenes.Find<BallLook>()?.IsUnseen = true;
        Host.View.Props.Add(coin);
    }

    protected override void OnLateStep()
    {
        // Comes before Camera.Move, because the landing changes the shot.
        FlyCoin();
        captain.Touch([opponent]);
        opponent.Touch([captain]);
        Camera.Move();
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
        // One throw only: a later release must not start the coin again.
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
        // From a hand at height 10 the coin reaches the ground after about 1.1 seconds, which is
        // also when the sideways drift below stops.
        float height = releasedFrom.Y + CoinSpeed * time - Gravity * 0.5f * time * time;
        bool lies = height <= GroundHeight;
        // hasLanded still holds the last step's result, so the sound and the new shot come once.
        if (lies && !hasLanded)
        {
            Ring("sounds/match/coin_land");
            Camera.Film(TossCamera.CoinOnTheGround);
        }
        hasLanded = lies;
        var middle = new Vector3(
            releasedFrom.X - 5 * MathF.Min(time, 1.1f),
            MathF.Max(height, GroundHeight),
            releasedFrom.Z - 2 * MathF.Min(time, 1.1f)
        );
        referee.LookAt(middle with { Y = MathF.Max(middle.Y, 12) });
        // The rotation comes first, so the coin spins around its own middle, about 5.4 turns a
        // second, and lies flat at the end.
        coin.Place = Matrix4x4.CreateRotationX(lies ? 0 : time * 34) * Matrix4x4.CreateTranslation(middle);
    }

    void Ring(string sound) => Host.Audio.Play(sound, SoundGroup.BatAndBall, SoundManager.EffectsVolume(Host.Preferences));

    /// <summary>
    /// A missing body blocks the start only while the loader is busy; after that it counts as one
    /// that can't be made.
    /// </summary>
    bool CanBegin(Actor person) => person.CanBeSeen || (person.Body == null && !BodyLoader.Of(Host).IsBusy);

    // The captains look a little past each other, so that the camera sees their faces.
    static Vector3 BesideFaceOf(Actor other) => other.Joint(Bone.Head) - new Vector3(0, 0, 11);
}
