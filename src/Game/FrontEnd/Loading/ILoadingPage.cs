namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>Tells by itself how far the next scene is.</summary>
interface ILoadingPage;
