/*
 * Builds the two items from which friends are drawn, as entries that HomeItems adds to its
 * palette. Each factory makes an animator with a resting state and one for Open, then an Item and
 * a look that HomeItems.Body joins, and last a Gacha that is given the same animator.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using global::Home;

/// <summary>A machine full of friends, and a chest that holds one.</summary>
internal static class HomeDraws
{
    /// <summary>
    /// Lid is the name of a child within the chest's look; the opening clip reaches it by the path
    /// Model/Lid, so both names must match the objects.
    /// </summary>
    private const string Lid = "Lid", Open = "Open";
    private const int ChestPrice = 5;

    public static readonly GridPallette.Entry[] All =
    [
        new("Friend Machine", new(static () =>
        {
            // Made within the factory, so that no two machines share one animator.
            var animator = new Animator(new StateTable().Add("Still", new Clip("Still", .2f).Turn(ItemMoves.Model, [(0, default), (1, default)]))
                .AddWhile(Open, new Clip("Shake", .3f, loops: true).Turn(ItemMoves.Model,
                    [(0, new(0, 0, -4)), (.5f, new(0, 0, 4)), (1, new(0, 0, -4))])));
            var item = new Item { displayName = "Friend Machine", description = "A turn of the handle, and somebody new moves in" };
            var machine = HomeItems.Body(item, "Friend Machine", 1.7f, false, new SceneObject(ItemMoves.Model, default, scale: 1.08f)
            {
                Leisure.ToyDispenser.Drawn(), new ContactShade { Radius = .55f },
            });
            machine.Add(animator);
            machine.Add(new Gacha { itemAnimator = animator });
            return machine;
        })),
        new("Lost Chest", new(static () =>
        {
            // A short squash in the first .12 of 1.8 s, about .2 s, then stillness until the loop
            // comes round.
            var animator = new Animator(new StateTable().Add("Shut", new Clip("Shut", 1.8f, loops: true)
                .Scale(ItemMoves.Model, [(0, Vector3.One), (.06f, new(1.06f, .93f, 1.06f)), (.12f, Vector3.One), (1, Vector3.One)]))
                .AddWhile(Open, new Clip("Opening", .5f).Turn(ItemMoves.Model + "/" + Lid,
                    [(0, default), (.7f, new(112, 0, 0)), (1, new(100, 0, 0))])));
            var item = new Item { displayName = "Lost Chest", description = "Something in it snores", immovable = true };
            // Created under the name Model, or neither clip would find it.
            var look = Chests.Epic.Create(ItemMoves.Model);
            look.Add(new ContactShade { Radius = .6f });
            var chest = HomeItems.Body(item, "Lost Chest", .8f, false, look);
            chest.Add(animator);
            chest.Add(new Gacha
            {
                itemAnimator = animator, chest = true, summonCost = ChestPrice,
                rewards = new() { Rewards = [.. OlderCompanions.All.gRewards.Select(static entry => entry.reward)] },
            });
            return chest;
        })),
    ];
}
