namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>Marks a component that shows the progress of the next scene itself.</summary>
interface ILoadingPage;
