/*
 * Plays the sandbox from its start to the end of the island and checks the game's state on the
 * way. The order of the steps is fixed by what they need: Dig fills the bag with sand, Feed turns
 * sand into bricks, Build spends them on the first tower, and PlaceAndErase needs a brick left
 * over. The helpers keep nothing themselves; they read the bag and the grid anew through Sand and
 * Hill. At the end the hill is dug away completely and the island is given up.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using SandBox.Content;

/// <summary>
/// Digs a hill away, has bricks pressed from its sand, builds a tower, and sees it save the cake. Sets a block down by hand, takes one away,
/// and climbs.
/// </summary>
public sealed class Sandbox : Playthrough
{
    private const float HillX = 14.5f, HillZ = 8.5f, HillReach = 3.6f;

    /// <summary>Whoever sets out while sand still slides is led over what is gone a moment later.</summary>
    private const float Breather = 1.5f;

    /// <summary>Enough for the press, the tower and what is set down by hand.</summary>
    private const int Load = 40;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Sandbox", "Dig the sand hill! 0/12");
        await player.Picture("sandbox-1-island");
        var grid = GridManager.instance!;
        var hero = PlayerController.Instance!.Transform;
        var from = hero.Position;
        await player.Drag(Player.At(.5f, .2f), Player.At(.35f, .2f), .8f);
        Player.Expect(true, Vector3.Distance(from, hero.Position) > 1, "Somebody who follows the finger");
        int hill = Hill(grid).Count;
        await Dig(player, grid, hero, Load);
        // Dig also stops when the hill is gone or its rounds are used up, so reaching the load has
        // to be checked.
        Player.Expect(true, Sand() >= Load, "There is sand enough in the bag");
        Player.Note("Blocks of the hill", hill);
        Player.Note("Seconds until there was enough sand", MathF.Round(Clock.Time));
        await player.Picture("sandbox-2-hill");
        await player.Until(() => !grid.busy, "the last sand to lie still");
        await player.Rest(Breather);

        await Feed(player, hero);
        await player.Picture("sandbox-3-press");
        await Build(player, hero, Scenes.FindAll<Construction>().Find(static site => site.ID == Sites.First)!);
        await player.Picture("sandbox-4-tower");

        var cake = FindCake(grid);
        var raids = Scenes.Find<Raids>()!;
        await player.See("They want the cake!");
        await player.Walk(hero, new(9.5f, 0, 12.5f), .5f);
        await player.Until(() => Scenes.FindAll<NPC>().Exists(thief => thief.type == NPC.Type.Enemy
            && Vector3.Distance(thief.Transform.Position, cake.Transform.Position) < 2.6f), "a thief", 60);
        await player.Picture("sandbox-5-raid");
        // Alive can be 0 before any wave is counted, so Waves is asked as well.
        await player.Until(() => raids.Waves > 0 && raids.Alive == 0, "the thieves to be driven off", 60);
        Player.Expect(false, cake.dead, "The cake is gone");
        Player.Note("Cake left", cake.health);

        await PlaceAndErase(player, grid, hero);
        await Climb(player, hero);
        await player.Press("Axe");
        await player.See("Stone for the second tower 0/4");
        await player.Picture("sandbox-8-errand");
        // No bag reaches this load, so Dig goes on until the hill is empty or its rounds run out;
        // the next line tells which.
        await Dig(player, grid, hero, int.MaxValue);
        Player.Expect(0, Hill(grid).Count, "Blocks of the hill that are left");
        await player.Press("Again");
        await player.See("The sea takes all! Press again");
        await ArcadeDoor.Leave(player);
    }

    /// <summary>Walks against what is left of the hill until he has so much sand, or nothing is left.</summary>
    private static async Task Dig(Player player, GridManager grid, Transform hero, int load)
    {
        // The hill is listed anew each round, as digging changes it, and the list pattern ends the
        // loop when nothing is left. The limit of 400 rounds keeps a block that cannot be reached
        // from holding up the run for ever.
        for (int i = 0; i < 400 && Sand() < load && Hill(grid) is [_, ..] left; i++)
        {
            var next = left.MinBy(block => Vector3.Distance(block.Transform.Position, hero.Position))!;
            // Aims at a point .95 from the nearest block's middle, on the side where he stands
            // already. With the block at x = 12.5 and him at 10.5 on the same z, he walks to
            // 11.55. Height is dropped, so that the distance is measured on the level.
            var away = Vector3.Normalize((hero.Position - next.Transform.Position) with { Y = 0 });
            await player.Walk(hero, next.Transform.Position + away * .95f, .4f, 8);
            await player.Rest(.7);
            if (i == 12) await player.Picture("sandbox-2-digging");
        }
    }

    /// <summary>
    /// No button for sand counts as no sand.
    /// </summary>
    private static int Sand() => ItemInventoryMenu.Instance!.GetBlockInvetoryButton(Kinds.SAND)?.amount ?? 0;

    /// <summary>
    /// Z is height here, and the ground at 0 is left out. Half a cell is added to compare the
    /// middles of blocks: 11.5 - 14.5 = -3 is within 3.6 and 10.5 - 14.5 = -4 is not, so the hill
    /// covers x from 11 to 17 and, likewise, y from 5 to 11.
    /// </summary>
    private static List<Block> Hill(GridManager grid) => [.. grid.blocks.Where(static block =>
        block.coordinates.Z > 0 && !block.dead && MathF.Abs(block.coordinates.X + .5f - HillX) < HillReach
            && MathF.Abs(block.coordinates.Y + .5f - HillZ) < HillReach)];

    private static async Task Feed(Player player, Transform hero)
    {
        await player.FindWay(hero, Workshop.In, .5f);
        var press = Scenes.Find<Converter>()!;
        // Four is the most the brick mat holds, by MostBricks in Workshop; if that were lowered,
        // this wait could not be met.
        await player.Until(() => press.outputStorage.resourceCount >= 4, "four bricks");
        await player.FindWay(hero, Workshop.Out, 1.3f);
        // More than four means at least five, which is more than one full pile, so he waits at the
        // mat while the press goes on. A missing button gives null, and null > 4 is false: the
        // wait simply continues.
        await player.Until(static () => ItemInventoryMenu.Instance!.GetBlockInvetoryButton(Kinds.BRICK)?.amount > 4, "a brick more than the tower wants");
    }

    private static async Task Build(Player player, Transform hero, Construction site)
    {
        await player.FindWay(hero, site.Transform.Position + new Vector3(1.8f, 0, -1.2f), .4f);
        // The site's list holds what it still wants, and the tower stands once it is empty.
        await player.Until(() => site.blocks.Count == 0, "the tower to stand");
    }

    private static async Task PlaceAndErase(Player player, GridManager grid, Transform hero)
    {
        var bag = ItemInventoryMenu.Instance!;
        var button = bag.GetBlockInvetoryButton(Kinds.BRICK) ?? throw new PlayException("No brick is left in the bag");
        int count = button.amount, blocks = grid.blocks.Count;
        Input.Hands.Press(((RectTransform)button.Transform).ScreenRect.Centre);
        // Moves the finger in 41 small steps, about .8 seconds in all, as a hand would. The f in
        // 40f matters: whole-number division would leave the finger at the button until the last
        // step.
        for (int i = 0; i <= 40; i++)
        {
            await player.Rest(.02);
            Input.Hands.Move(Vector2.Lerp(((RectTransform)button.Transform).ScreenRect.Centre, Player.At(.43f, .62f), i / 40f));
        }

        await player.Rest(.3);
        await player.Picture("sandbox-6-held");
        Input.Hands.Release();
        await player.Rest(1);
        // Both must change together: one brick fewer in the bag and one block more on the grid.
        Player.Expect((count - 1, blocks + 1), (button.amount, grid.blocks.Count), "Bricks in the bag and blocks on the island");
        await player.Picture("sandbox-6-placed");
        await player.Press("Erase");
        // The block is looked up where the grid last placed one, then turned into a point on the
        // screen, because erasing is done by a tap.
        var placed = Stage.Current.CurvedScreenPoint(grid.GetBlock(grid.placementCoordinates)!.Transform.Position);
        await player.Tap(new(placed.X, placed.Y));
        await player.Rest(1.2);
        Player.Expect(blocks, grid.blocks.Count, "Blocks after one was erased");
        await player.Press("Erase");
        Player.Expect(false, grid.eraseBlock, "Still erasing");
    }

    private static async Task Climb(Player player, Transform hero)
    {
        await player.Press("Axe");
        // The points have y = 0, so his height comes only from the ground he climbs; that is why
        // it is checked afterwards.
        foreach (var step in (Vector3[])[new(17.5f, 0, 13.2f), new(17.5f, 0, 14.5f), new(17.5f, 0, 15.5f), new(18.5f, 0, 15.6f),
            new(18.5f, 0, 17.5f)]) await player.Walk(hero, step, .3f);
        Player.Expect(true, hero.Position.Y > 3.5f, "On top of the lake's hill");
        await player.Picture("sandbox-7-lake");
    }

    private static Block FindCake(GridManager grid) => grid.blocks.First(static block => block.enemyGoal);
}
