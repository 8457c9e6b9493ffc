namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Looks at the umpire while he signals; he places it himself.</summary>
sealed class UmpireCamera : MatchCamera
{
    const float JustBeforeHim = 28;
    const float JustBehindHim = 50;
    const float FarBehindHim = 130;

    protected override void OnCreate()
    {
        NearestPerson = JustBeforeHim;
        FarthestPerson = JustBehindHim;
        BlurBeyond = FarBehindHim;
    }
}
