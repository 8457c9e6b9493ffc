/*
 * Paints a small card over the play after a wide or a no-ball. ShowWide and ShowNoBall store what
 * is to be seen and start the time until it hides, and OnShow then picks the matching look for
 * each picture. Both looks paint the same panel and title through PaintCard and put their own
 * drawing below it. WideLook places the ball and the limits to scale, while NoBallLook draws a
 * fixed scene of a boot beyond the crease.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>A card that shows why a ball was a wide or a no-ball: where it passed the stumps, or a foot over the crease.</summary>
sealed class ExtraCard : Component
{
    const float Width = 400;
    const float Height = 236;
    const float TitleHeight = 56;
    const float ShownSeconds = 3.5f;

    bool isShown;
    bool isNoBall;
    /// <summary>
    /// Set by ShowWide and read only for the wide's picture, so a no-ball leaves them alone.
    /// </summary>
    float ballX;
    float left;
    float right;

    public void ShowWide(float x, float leftLimit, float rightLimit)
    {
        isNoBall = false;
        ballX = x;
        left = leftLimit;
        right = rightLimit;
        Show();
    }

    public void ShowNoBall()
    {
        isNoBall = true;
        Show();
    }

    public void Hide() => isShown = false;

    IDeliveryCamera Camera => field ??= Require<IDeliveryCamera>();

    protected override void OnShow(Ui ui)
    {
        // The card waits while the camera shows something other than play, though its time runs
        // on. At a seen of 0 it lies 80 units from its place, and at 1 right on it.
        float seen = ui.Opened("extra", isShown && Camera.ShowsPlay);
        // Higher up it would hide the slips.
        var box = ScoreCorners.AboveLeftThumb(ui, Width, Height).Moved((seen - 1) * 80);
        if (isNoBall)
            ui.Show(new NoBallLook(), box, seen);
        else
            ui.Show(new WideLook(ballX, left, right), box, seen);
    }

    void Show()
    {
        isShown = true;
        // The hide planned for an earlier card would cut this one short: after two seconds, only
        // 1.5 would be left.
        CancelCalls();
        After(ShownSeconds, Hide);
    }

    static void PaintCard(SKCanvas canvas, float width, float height, string title)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.92f));
        // The title band starts farther right by the panel's slant over the height below it, here
        // 236 - 56 = 180, so that it keeps to the slanted edge.
        float left = (height - TitleHeight) * Space.Lean;
        canvas.Slab(left, 0, width - left, TitleHeight, Tone.Coin);
        canvas.Write(title, width / 2 + 22, TitleHeight / 2, Face.Action, Tone.Night, Align.Center);
    }

    /// <summary>
    /// The wicket from the front, with the limits between which a ball is no wide. All are distances from the middle stump.
    /// </summary>
    readonly record struct WideLook(float BallX, float Left, float Right) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float scale = 10; // pixels for a world unit
            const float stumpHeight = 7.1f * scale;
            const float ballHeight = 4 * scale; // at which every ball is shown, whatever its own was
            const float farthestBall = 14; // one that passed farther out is shown here, still on the card
            const float top = TitleHeight + 20;
            float middle = width / 2;
            float ground = height - 28;
            PaintCard(canvas, width, height, "WIDE");
            // On a card 400 wide the middle is at 200, so limits of -6 and 9 give a band from 140
            // to 290.
            canvas.Box(middle + Left * scale, top, (Right - Left) * scale, ground - top, Tone.Good.Fade(0.22f));
            // Half the line's width of 4 is taken off, so that its centre lies on the limit.
            canvas.Box(middle + Left * scale - 2, top, 4, ground - top, Tone.Chalk);
            canvas.Box(middle + Right * scale - 2, top, 4, ground - top, Tone.Chalk);
            // The stumps stand one world unit apart, at 10 pixels left of the middle, on it and 10
            // right.
            for (int stump = -1; stump <= 1; stump++)
                canvas.Box(middle + stump * scale - 2.5f, ground - stumpHeight, 5, stumpHeight, Tone.Coin);
            canvas.Box(48, ground, width - 96, 4, Tone.Muted);
            using var ball = Brush.Fill(Tone.Danger);
            // A ball that passed at 20 is drawn at 14, which is 340 on a card 400 wide. With its
            // radius of 11 it still fits.
            canvas.DrawCircle(middle + Math.Clamp(BallX, -farthestBall, farthestBall) * scale, ground - ballHeight, 11, ball);
        }
    }

    readonly record struct NoBallLook : ILook
    {
        // These outlines have the heel at 0 0, on the ground.
        const string Leg = "M-4 -46 L-34 -150 H30 L58 -46 Q26 -36 -4 -46 Z";
        /// <summary>
        /// Its lower edge is the same curve as the leg's, so the two have to be changed together.
        /// </summary>
        const string Hem = "M-4 -46 L-7 -56 Q24 -46 55 -56 L58 -46 Q26 -36 -4 -46 Z";
        const string Boot = "M0 -8 C-4 -24 -2 -40 2 -54 Q26 -62 50 -54 C54 -42 66 -36 84 -32 C108 -27 124 -20 124 -8 Z";
        const string Trim = "M0 -8 C-4 -24 -2 -40 1 -48 L18 -45 Q10 -28 24 -8 Z M124 -8 Q124 -15 116 -20 Q104 -20 98 -8 Z";
        const string Laces = "M60 -40 L52 -28 L56 -26 L65 -38 Z M71 -36 L64 -24 L68 -22 L76 -34 Z M83 -33 L77 -21 L81 -20 L88 -31 Z";
        const string Sole = "M-2 -10 H126 Q128 0 118 0 H8 Q-2 0 -2 -10 Z";

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float ground = height - 52;
            float crease = width * 0.36f;
            // The heel comes down 50 pixels past the middle of the crease line, which leaves room
            // for the red strip that shows the overstep.
            float heel = crease + 50;
            PaintCard(canvas, width, height, "NO-BALL");
            canvas.Save();
            using var card = Brush.SlabPath(0, 0, width, height);
            canvas.ClipPath(card, antialias: true);
            // The leg reaches 150 above the heel and would run into the title, so everything from
            // here on is cut off at the title's lower edge.
            canvas.ClipRect(new(0, TitleHeight, width, height));
            using var light = Brush.Glow(heel + 40, ground - 30, 170, Tone.Danger.Fade(0.45f));
            canvas.DrawRect(0, TitleHeight, width, height - TitleHeight, light);

            // the pitch is seen from low down, so its lines run away from the eye
            using var pitch = Brush.Down(ground - 14, Soil.Darker(0.35f), height, Soil);
            canvas.DrawRect(0, ground - 14, width, height, pitch);
            // The line is 14 wide at the far end and 26 at the near one, and leans left as it
            // comes closer.
            Draw($"M{crease - 6} {ground - 14} h14 L{crease - 2} {height} h-26 Z", Tone.Chalk);
            Draw($"M{crease + 8} {ground - 14} H{heel + 4} L{heel - 8} {height} H{crease - 2} Z", Tone.Danger.Fade(0.75f));

            // Moves the origin to the heel, where the outlines have their 0 0. What follows is
            // placed from there, not from the card's corner.
            canvas.Translate(heel, ground + 14);
            using var shade = Brush.Fill(Tone.Night.Fade(0.5f));
            canvas.DrawOval(62, 2, 74, 7, shade);
            // Later shapes cover earlier ones: trim and laces lie on the boot, and the leg with
            // its hem comes last, over the boot's top.
            Draw(Boot, Tone.Chalk);
            Draw(Trim, Tone.Danger);
            Draw(Laces, Tone.Muted);
            Draw(Sole, Tone.Night);
            Draw(Leg, Tone.Xp.Darker(0.35f));
            Draw(Hem, Tone.Xp.Darker(0.5f));
            // Undoes the shift and both clips, so that they don't reach what is painted after this
            // card.
            canvas.Restore();

            void Draw(string outline, SKColor color)
            {
                using var path = SKPath.ParseSvgPathData(outline);
                using var paint = Brush.Fill(color);
                canvas.DrawPath(path, paint);
            }
        }

        static SKColor Soil => new(0xFFB98A58);
    }
}
