namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What can be seen between the stroke and the dead ball.</summary>
enum ChasePicture
{
    /// <summary>The view of the delivery, in which the ball leaves the bat.</summary>
    Delivery,

    /// <summary>The striker and his hit.</summary>
    Stroke,

    /// <summary>The striker's face while he looks after a six, or after a ball that he has missed.</summary>
    Face,

    /// <summary>The man who goes for the ball, or has it.</summary>
    Fielder,

    /// <summary>A ball that nobody stops, as it comes to the rope.</summary>
    Rope,

    /// <summary>A batsman on his way.</summary>
    Run,

    /// <summary>The ball on its way back to the wicket, and the man there who takes it.</summary>
    Return,

    /// <summary>A batsman who is home, while a throw comes that nobody has to fear.</summary>
    Take,

    /// <summary>The man who has bowled it, when nobody has hit it.</summary>
    Bowler,
}
