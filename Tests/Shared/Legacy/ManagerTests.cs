/*
 * Follows the purse, a Manager, from scene to scene, over the end of a visit and into its stored
 * form. Two registered games hold a purse with 12 gems and a player; two further scenes have no
 * purse, and there the one brought along sleeps. Open changes the scene through the current visit
 * and steps until it is there. Ending the visit removes the purse, so a test that opens a game
 * afterwards sees what was remembered or stored.
 */
namespace Quandrel.Tests.Shared.Legacy;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;
using Xunit;

/// <summary>
/// The data folder is static, and xUnit does not run tests of one collection side by side, so they
/// cannot change it under each other.
/// </summary>
[Collection(nameof(Product.DataFolder))]
public sealed class ManagerTests : IDisposable
{
    private readonly World world = new() { Random = new Random(4) };
    private readonly OwnFolder folder = new();
    /// <summary>
    /// Compared exactly when disposing; a test that provokes an error has to raise it.
    /// </summary>
    private int expectedErrors;

    public ManagerTests()
    {
        foreach (string name in (string[])["Scenes/Home Legacy", "Hexa"])
        {
            Assets.RegisterScene(name, () => [OlderPurse.Build(gems: 12), OlderPlayer.Build()]);
            new ArcadeGame(name, name, new(static () => new("Toy"))).Register();
        }

        Assets.RegisterScene("Alley", static () => [new("Wall")]);
        // The var pattern matches anything and is there to name the look inside an expression: the
        // scene and the player must share the same object.
        Assets.RegisterScene("Moon",
            static () => OlderPlayer.Look() is var look ? [look, OlderPlayer.Build(look: look.Require<CharacterVisuals>())] : []);
    }

    public void Dispose()
    {
        Assert.Equal(expectedErrors, world.Log.Errors);
        world.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void The_purse_goes_along_from_game_to_game_and_keeps_what_was_won()
    {
        Open("Scenes/Home Legacy");
        var purse = Manager.instance!;
        Assert.True(purse.SubtractGems(12));
        // Nothing is left of the 12 gems, so this is refused, and the offer grows to full size
        // within the next steps.
        Assert.False(purse.SubtractGems(1));
        world.Step(30);
        Assert.Equal(1, purse.canvas.Object.Find("Offer")!.Transform.LocalScale.X, .01f);
        purse.GetGemsButton();
        purse.AddSupply(7);
        purse.AddGachaRewardCompanion((Template<NPC>)OlderCompanions.All.gRewards[1].reward);
        purse.SetLastGame("Hexa");

        purse.loadLastGame();
        world.Step(100);
        // "Hexa" brings a purse of its own, but only the one from the first game may remain.
        Assert.Same(purse, Assert.Single(Scenes.FindAll<Manager>()));
        Assert.Equal(1.5f, Assert.Single(Scenes.FindAll<NPC>()).Transform.LocalScale.X);
        Open("Alley");
        // "Alley" is a scene but no registered game. The purse sleeps there and wakes at home,
        // without a second copy of its companion.
        Assert.False(purse.Object.IsActive);
        purse.LoadHome();
        world.Step(100);
        Assert.True(purse.Object.IsActive);
        Assert.Single(Scenes.FindAll<NPC>());
        ArcadeVisit.Current.End();
        Assert.Null(Manager.instance);
        Open("Hexa");
        // The old purse is gone with the visit, so the values below come from storage: 12 less 12
        // plus 100 gems.
        purse = Manager.instance!;
        Assert.Equal((100, 7, "Bunny Companion"), (purse.gems, purse.supply, ((Template)Assert.Single(purse.companions)).Inert.Name));
    }

    [Fact]
    public void Where_the_purse_sleeps_the_player_looks_as_his_scene_wants_it()
    {
        Open("Scenes/Home Legacy");
        Assert.Same(Manager.instance!.characterVisuals, PlayerController.Instance!.cv);
        Open("Moon");
        // The look of the scene itself is used here, since the purse's figure sleeps along with
        // the purse.
        Assert.True(PlayerController.Instance.cv!.Object.IsActive);
        Assert.Same(PlayerController.Instance.Transform, PlayerController.Instance.cv.trackingPoint);
    }

    [Fact]
    public void A_companion_that_nobody_knows_is_kept()
    {
        File.WriteAllText(SaveSystem.PersistentPath("GameData"), """{"gems":5,"companions":["../Griffin","Owl Companion"]}""");
        Open("Hexa");
        Manager.instance!.AddGems(1);
        ArcadeVisit.Current.End();
        // The unknown name creates no companion but is written back, behind the known one.
        // Dropping it would lose it for good at the next save.
        Assert.Equal(["Owl Companion", "../Griffin"], SaveSystem.LoadGameData()!.companions);
    }

    [Fact]
    public void A_disk_that_takes_nothing_costs_no_gems()
    {
        Open("Hexa");
        Manager.instance!.AddGems(5);
        string file = Path.Combine(folder.Path, "File");
        File.WriteAllText(file, "");
        // A folder cannot be created below a plain file, so storing fails here whatever the rights
        // of the user.
        Product.DataFolder = Path.Combine(file, "Nowhere");
        ArcadeVisit.Current.End();
        expectedErrors = 1;
        Open("Hexa");
        // 12 and 5 gems: the refused values are held in memory and handed to the next purse.
        Assert.Equal(17, Manager.instance!.gems);

        File.Delete(file);
        world.Step(240);
        Assert.Contains("17", File.ReadAllText(SaveSystem.PersistentPath("GameData")));     // stored on the way, not only at the end of the visit
    }

    [Fact]
    public void A_purse_that_a_backup_holds_is_waited_for()
    {
        Open("Hexa");
        Manager.instance!.AddGems(488);
        ArcadeVisit.Current.End();
        // FileShare.None shuts out other handles while this one is open. Begin must wait, because
        // starting with a new purse would put the 500 gems at risk.
        using (new FileStream(SaveSystem.PersistentPath("GameData"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            ArcadeVisit.Current.Begin("Hexa", default).Forget();
            world.Step(120);
            Assert.Null(Manager.instance);
        }

        world.Step(30);
        Assert.Equal(500, Manager.instance!.gems);
    }

    [Fact]
    public void Flying_gems_count_as_they_arrive()
    {
        Open("Hexa");
        Manager.instance!.AddGemsAnimated(default, 3, .5f);
        world.Step(60);
        // After 60 steps none of the three gems has arrived and the count is still 12; after 95 it
        // is 15.
        Assert.Equal(12, Manager.instance.gems);
        world.Step(35);
        Assert.Equal(15, Manager.instance.gems);
        Assert.Equal(Vector3.One.X, Manager.instance.supplyIcon.Transform.LocalScale.X);
    }

    /// <summary>
    /// With a single chance above zero the result does not depend on luck: 0, 3, 0 gives index 1.
    /// An empty list gives -1, which must be checked before it is used as an index.
    /// </summary>
    [Theory]
    [InlineData(new float[] { 0, 0, 5 }, 2)]
    [InlineData(new float[] { 0, 3, 0 }, 1)]
    [InlineData(new float[0], -1)]
    public void Only_what_has_a_chance_is_drawn(float[] chances, int expected) => Assert.Equal(expected, WeightedDraw.Index(chances));

    private void Open(string scene)
    {
        var opening = ArcadeVisit.Current.Open(scene);
        world.Step(4);
        // A failed or unfinished opening stops the test here and not at some later check.
        Assert.True(opening.IsCompletedSuccessfully);
    }
}
