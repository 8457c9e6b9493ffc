namespace Zorvanta.Game.Career.Story;

/// <summary>Who speaks to the player in the career's story, and in which mood.</summary>
enum Speaker
{
    DAD_WORRIED,
    DAD_PROUD,
    MOM_WORRIED,
    MOM_PROUD,
    SISTER,
    FRIEND,
    COACH,
    SCHOOL_COACH,
    CLUB_COACH,
    U19_COACH,
    STATE_COACH,
    MANAGER,
    FITNESS_EXPERT,
}
