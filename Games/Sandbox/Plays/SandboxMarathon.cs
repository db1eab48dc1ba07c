/*
 * Keeps the game busy with random actions for an hour of its clock and then checks that it has not
 * grown or lost the player. Play counts the things in the game once after the warm-up and again at
 * the end, while Fidget picks one action per round. A failed action is passed over, since only the
 * state at the end matters.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using SandBox;
using SandBox.Content;

/// <summary>An hour of digging, dropping, erasing and running about without a plan: neither things nor minutes may pile up.</summary>
public sealed class SandboxMarathon : Playthrough
{
    private const float Hour = 3600, WarmUp = 600, MostGrowth = 1.25f;

    /// <summary>
    /// A fixed seed gives the same row of random numbers in each run.
    /// </summary>
    private readonly Random chance = new(5);

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Sandbox", "Dig the sand hill! 0/12");
        var hero = PlayerController.Instance!.Transform;
        float start = Clock.Time;
        int things = 0;
        while (Clock.Time - start < Hour)
        {
            // Zero stands for not counted yet, so the count is taken only once, in the first round
            // after the warm-up.
            if (things == 0 && Clock.Time - start > WarmUp) things = ArcadeDoor.CountThings();
            try { await Fidget(player, hero); }
            catch (PlayException) { }       // he did not get there, or nothing could be pressed: so what
            await player.Rest(.6);
        }

        Player.Note("Things after ten minutes, and after an hour", $"{things}, {ArcadeDoor.CountThings()}");
        Player.Note("Blocks that are left", GridManager.instance!.blocks.Count);
        // With 400 things after the warm-up, the end must show fewer than 500.
        Player.Expect(true, ArcadeDoor.CountThings() < things * MostGrowth, "As few things as at the start");
        // A coordinate that is not a number makes the length one too, so one test covers all
        // three.
        Player.Expect(true, float.IsFinite(hero.Position.Length()) && hero.Position.Y > -1, "The player is still on the island");
        await player.Press("Back");      // and once more: the sea takes all
        await ArcadeDoor.Leave(player);
    }

    private async Task Fidget(Player player, Transform hero)
    {
        // Draws 0 to 7. 5, 6 and 7 lead to a walk to a random cell, and so do 1 with an empty bag
        // and 3 without a building site.
        switch (chance.Next(8))
        {
            case 0:
                await player.Press("Axe");
                break;
            case 1 when ItemInventoryMenu.Instance!.buttonList is { Count: > 0 } bag:
                await player.Drag(((RectTransform)bag[chance.Next(bag.Count)].Transform).ScreenRect.Centre, Anywhere(), .4f);
                break;
            case 2:
                await player.Press("Erase");
                await player.Tap(Anywhere());
                await player.Press("Erase");
                break;
            case 3 when Scenes.FindAll<Construction>() is { Count: > 0 } sites:
                await player.Walk(hero, sites[chance.Next(sites.Count)].Transform.Position, 2, 6);
                break;
            case 4:
                await player.Walk(hero, chance.Next(2) == 0 ? Workshop.In : Workshop.Out, .6f, 6);
                break;
            default:
                await player.Walk(hero, new(chance.Next(Land.Size), 0, chance.Next(Land.Size)), .6f, 5);
                break;
        }
    }

    /// <summary>
    /// Stays within .2 to .8 across and .35 to .8 in the other direction, away from the edges of
    /// the picture.
    /// </summary>
    private System.Numerics.Vector2 Anywhere() => Player.At(.2f + chance.NextSingle() * .6f, .35f + chance.NextSingle() * .45f);
}
