/*
 * Defines how a villager is put together: a random guest figure gets its size and glow, a sickle
 * in hand, and one animator that the character, the reaping and the rejoicing share. The state
 * table is static and serves all of them, while figure, tool and agent are made inside the
 * template's delegate, so each run throws the dice anew.
 */
namespace Quandrel.HamletCraft.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Who moves in: somebody else each time.</summary>
public static class Villagers
{
    private const float Size = .46f, Pace = 1.1f;

    /// <summary>Faces can be read in the shade of the houses, too.</summary>
    private const float Bright = .24f;

    private const int Kinds = 60;

    /// <summary>
    /// Of the transitions added here, Reap is entered only from Idle and while not moving. Cheer
    /// can interrupt Idle or Reap, and both Reap and Cheer give way to Walk.
    /// </summary>
    private static readonly StateTable Moves = FigureMoves.Gaits()
        .Add("Reap", FigureClips.Chop)
        .Go("Idle", "Reap", When.On(HamletCraftCharacter.HARVESTING), When.Off(HamletCraftCharacter.MOVING))
        .Go("Reap", "Walk", When.On(HamletCraftCharacter.MOVING))
        .Go("Reap", "Idle", When.Off(HamletCraftCharacter.HARVESTING))
        .Add("Cheer", FigureClips.Cheer)
        .Go("Idle", "Cheer", When.On(Rejoicing.Glad)).Go("Reap", "Cheer", When.On(Rejoicing.Glad))
        .Go("Cheer", "Walk", When.On(HamletCraftCharacter.MOVING)).Go("Cheer", "Idle", When.Off(Rejoicing.Glad));

    public static readonly Template<HamletCraftCharacter> Template = new(static () =>
    {
        var figure = Figure.Create(Outfit.Guest(Dice.Next(Kinds)), "Figure");
        figure.Transform.LocalScale = new(Size);
        foreach (var part in figure.GetAllInChildren<MeshRenderer>()) part.Material.Glow = Bright;
        var moves = new Animator(Moves);
        figure.Add(moves);
        figure.Add(new ContactShade { Radius = .42f });
        var sickle = new SceneObject("Sickle") { Hamlet.Sickle.Drawn() };
        // The figure must have this path, as the result is not checked.
        figure.Find("Rig/Hips/Arm.R/Slot.R")!.Add(sickle);
        var agent = new WalkAgent { Speed = Pace, Radius = .16f, MakesRoom = true, Enabled = false };
        return new("Villager")
        {
            new HamletCraftCharacter { _agent = agent, _animator = moves }, agent,
            new Reaping { Animator = moves, Tool = sickle }, new Rejoicing { Animator = moves, Figure = figure.Transform },
            figure,
        };
    });
}
