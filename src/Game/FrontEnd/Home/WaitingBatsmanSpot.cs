using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>Where the batsman of a home screen waits, and his headgear.</summary>
sealed record WaitingBatsmanSpot(GroundAndSky Setting, Vector3 Feet, Headgear Headgear)
{
    /// <summary>Far out in the field, so that he stands against the sky.</summary>
    public static readonly WaitingBatsmanSpot Stadium = new(GroundAndSky.Home, new(60, 0, -380), Headgear.Helmet);
}
