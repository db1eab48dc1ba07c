namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Units leave from that side of him on which the land will rise, and don't fly across his face. Each that arrives is heard, one a little higher
/// than the other, up to the full price.
/// </summary>
public sealed class PayFeel : Component
{
    private const float Octaves = 1, Quiet = .25f, Beside = .75f, Height = 1.2f;

    public required Particles Units { get; init; }
    public required SoundSource Source { get; init; }

    protected override void OnStarted() => Units.Arrived += Sound;

    protected override void OnUpdate()
    {
        var cell = GameManager.Exists(out var game) ? game.activeCell : null;
        if (cell == null || cell.cellUI == null) return;
        var hero = Transform.Parent!.Position;
        Transform.Position = hero + new Vector3(MathF.CopySign(Beside, cell.cellUI.worldPos.X - hero.X), Height, 0);
    }

    private void Sound()
    {
        if (!GameManager.Exists(out var game) || game.activeCell == null) return;
        var required = game.activeCell.requiredResources[0];
        if (required.filled % 2 > 0) return;
        Source.Pitch = MathF.Pow(2, Octaves * required.filled / required.amount);
        Source.Play(SoundBook.Pop2, Quiet);
    }
}
