/*
 * Tells a row's batting bar from its bowling bar.
 */
namespace Zorvanta.Game.FrontEnd.Squads;

enum Skill
{
    Batting,
    Bowling,
}
