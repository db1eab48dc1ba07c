/*
 * Builds the obstacles on the track. Block and Monster choose the look, body and place of the
 * number, and Build joins them with the parts that both share: health, collider, shade, label and
 * BlockFeel. The objects handed to Build are used in several places at once, so that what the
 * block changes is what one sees.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What bars the way: plain blocks, and monsters that sit on the track.</summary>
internal static class Blocks
{
    private const float Wide = 1.16f, High = 1.04f, Deep = .96f;

    private static readonly Rgba[] Furs = [0x9A7BF0, 0x4FD1B0, 0xFF9A3E];

    /// <param name="share">Of the hit points that the segment gives.</param>
    public static SceneObject Block(Vector3 place, float share)
    {
        var look = SprintMeshes.Block.Drawn();
        // Hidden at first; BlockFeel turns them on when half the health is gone.
        var cracks = new SceneObject("Cracks", active: false) { SprintMeshes.Cracks.Airy() };
        return Build("Block", place, share, BlockType.Basic, look, new("Body") { look, cracks }, new(0, .53f, -.60f), cracks);
    }

    /// <summary>Tougher than its neighbours, and worth as much.</summary>
    public static SceneObject Monster(Vector3 place, float share, int number)
    {
        // Bodies alternate by twos and furs by threes, so a pair returns after six: number 4 is a
        // Cyclops in the second fur. The number must not be negative.
        var look = (number % 2 == 0 ? MonsterMeshes.Cyclops : MonsterMeshes.Gobbler).Drawn(Furs[number % Furs.Length]);
        return Build("Monster", place, share, BlockType.MidlevelEnemy, look, new("Body", Vector3.Zero, default, .62f) { look },
            new(0, .25f, -.72f), null);
    }

    private static SceneObject Build(
        string name, Vector3 place, float share, BlockType type, MeshRenderer look, SceneObject body, Vector3 number, SceneObject? cracks)
    {
        // One label for both: the block writes its health to it, and the panel shows it.
        var text = new Label("", Theme.OnColour(64, Theme.Stop));
        var block = new Block { healthText = text, destructionEffect = SprintEffects.BlockBurst, _blockType = type };
        return new(name, place, layer: SprintLayers.Obstacles)
        {
            block, new DifficultyScaledBlock { _block = block }, new Sturdiness { Block = block, Share = share },
            new BoxCollider { Size = new(Wide, High, Deep), Centre = new(0, High / 2, 0) }, new ContactShade { Sides = new(1.9f, 1.8f) }, body,
            WorldPanel.WithText("Health", text, number, facesCamera: false),
            new BlockFeel { Block = block, Look = look, Body = body.Transform, Cracks = cracks, KeepsColour = type != BlockType.Basic },
        };
    }
}
