/*
 * Follows one mesh through its life: made on first look, kept while in use, dropped after enough
 * rounds of MeshCatalogue.LetGo. The builder of pear counts its calls in made, which starts at 0
 * because xUnit creates the class anew for each test.
 */
namespace Quandrel.Tests.Art;

using System.Runtime.CompilerServices;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class MeshLifeTests
{
    private const int Games = 3;

    private readonly MeshRecipe pear;
    private int made;

    public MeshLifeTests()
    {
        pear = new("Pear", 100, () =>
        {
            made++;
            return Kit.Box(1, 1, 1, .1f, 1);
        });
        _ = new MeshRecipe("Pear", 100, static () => Kit.Box(1, 1, 1, .1f, 1));        // another game has pears too
    }

    [Fact]
    public void A_mesh_is_made_when_it_is_looked_at_and_kept_while_it_is_shown()
    {
        var shown = pear.Mesh;
        // Asking for the mesh builds nothing yet; reading its bounds below does.
        Assert.Equal(0, made);
        Assert.Equal(1, shown.Max.Y, .001f);
        PlayOtherGames();
        Assert.Same(shown, pear.Mesh);
        Assert.Equal(1, made);
    }

    [Fact]
    public void A_mesh_that_no_game_has_shown_for_a_while_is_gone_until_one_asks_again()
    {
        var gone = Show();
        PlayOtherGames();
        Assert.False(gone.TryGetTarget(out _));
        Assert.Equal(1, pear.Mesh.Max.Y, .001f);
        Assert.Equal(2, made);
    }

    private static void PlayOtherGames()
    {
        for (int i = 0; i < Games; i++) MeshCatalogue.LetGo();
        GC.Collect();
    }

    /// <summary>
    /// Kept out of line so that no reference to the mesh lingers in the caller's frame and the
    /// collector can take it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference<Mesh> Show()
    {
        _ = pear.Mesh.Vertices;
        return new(pear.Mesh);
    }
}
