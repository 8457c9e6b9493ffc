using Zorvanta.Game.Recipes;

namespace Zorvanta.Game.Tests;

public sealed class InterfaceTests
{
    /// <summary>
    /// Interfaces have empty methods, so that a stand-in of a test writes only what matters to it. If a method were renamed in its interface
    /// alone, the game would go on calling the empty one.
    /// </summary>
    [Fact]
    public void Whatever_an_interface_asks_for_the_game_itself_does()
    {
        var types = typeof(GameScene).Assembly.GetTypes();
        var classes = types
            .Where(static type => type is { IsInterface: false, IsAbstract: false, ContainsGenericParameters: false })
            .ToList();
        var undone =
            from asked in types
            where asked is { IsInterface: true, ContainsGenericParameters: false }
            let done = classes.Where(asked.IsAssignableFrom).Select(type => type.GetInterfaceMap(asked)).ToList()
            from method in asked.GetMethods()
            where
                !method.IsStatic
                && !done.Exists(map => map.TargetMethods[Array.IndexOf(map.InterfaceMethods, method)].DeclaringType != asked)
            select $"{asked.Name}.{method.Name}";
        Assert.Equal("", string.Join(" ", undone));
    }
}
