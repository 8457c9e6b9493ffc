namespace Zorvanta.Game.Fielding.Fields;

/// <summary>How many fielders stand outside the ring, and how many inside.</summary>
public enum ProfileType
{
    unknown,
    OutField_0_Infield_9,
    OutField_1_Infield_8,
    OutField_2_Infield_7,
    OutField_3_Infield_6,
    OutField_4_Infield_5,
    OutField_5_Infield_4,
    OutField_6_Infield_3,
    OutField_7_Infield_2,
    OutField_8_Infield_1,
    OutField_9_Infield_0,
}
