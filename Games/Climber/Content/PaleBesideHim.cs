namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A rival who climbs across the player grows pale: one sees one's own free hand through him.</summary>
internal sealed class PaleBesideHim : Component
{
    /// <summary>From body to body.</summary>
    private static readonly Vector2 Across = new(1.1f, 1.3f);

    private readonly Vanishing gone = new();

    public required global::ClimberEngine Engine { get; init; }

    protected override void OnLateUpdate()
    {
        var player = Engine.Player;
        if (player == null || player.Dead) gone.ShowAll();
        else
            foreach (var rival in Engine.Rivals)
            {
                var off = rival.Character.Position - player.Character.Position;
                if (!rival.Dead && MathF.Abs(off.X) < Across.X && MathF.Abs(off.Y) < Across.Y) gone.Hide(rival.Character.Object);
            }

        gone.Update();
    }
}
