namespace Quandrel.HexIsland;

using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Each unit that arrives is heard, one a little higher than the other, up to the full price.</summary>
public sealed class PayFeel : Component
{
    private const float Octaves = 1, Quiet = .25f;

    public required Particles Units { get; init; }
    public required SoundSource Source { get; init; }

    protected override void OnStarted() => Units.Arrived += Sound;

    private void Sound()
    {
        if (!GameManager.Exists(out var game) || game.activeCell == null) return;
        var required = game.activeCell.requiredResources[0];
        if (required.filled % 2 > 0) return;
        Source.Pitch = MathF.Pow(2, Octaves * required.filled / required.amount);
        Source.Play(SoundBook.Pop2, Quiet);
    }
}
