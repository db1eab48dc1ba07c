namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What the camera looks at: goes along with the hopper, but leaves the hopping to him.</summary>
internal sealed class Following : Component
{
    private const float Haste = 4.5f, Slow = 3;

    /// <summary>Who has won cheers below the words, not behind them.</summary>
    private const float BelowWords = .55f;

    public required SomerHopPlayer Hopper { get; init; }

    protected override void OnLateUpdate()
    {
        bool isWon = Hopper._levelCompleteUI.Object.IsActive;
        if (Hopper.GameOver && !isWon) return;
        Vector3 body = Hopper._player.Position, place = Transform.Position;
        float feet = body.Y - HopperFigure.LandOffset.Y;
        float stands = isWon ? feet + BelowWords : Hopper.CurrentJumpCount == 0 ? feet : MathF.Max(place.Y, body.Y - 2.8f);
        Transform.Position = new(place.X.Nearing(body.X, Haste), place.Y.Nearing(stands, Slow), 0);
    }
}
