/*
 * Lies hidden as one step of the score road and pops up when the titan first enters its trigger.
 * Setup must come first, because it supplies the level that is told of the multiplier reached;
 * from then on the level measures the titan's rest.
 */
namespace Quandrel.TitanDash;

using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;

/// <summary>One step of the score road: only a number, until the titan comes over it.</summary>
public sealed class DistanceMeasurementPiece : Component, ITriggerEnter
{
    private const string TITAN = "Player";
    private const float Depth = 0.5f, HopHeight = 0.2f, Seconds = 0.3f, Faint = 0.5f;

    public required Transform _model;
    public required MeshRenderer _renderer;
    public required Label _distanceText;

    private bool _enabled;
    private float _multiplier;
    private TitanDashLevelVisuals? _levelVisuals;

    public void Setup(Rgba colour, double multiplier, TitanDashLevelVisuals levelVisuals)
    {
        (_multiplier, _levelVisuals) = ((float)multiplier, levelVisuals);
        _renderer.Colour = colour;
        // Fifteen digits cut off binary remainders: 0.30000000000000004 would read 0.3.
        _distanceText.Text = "X" + multiplier.ToString("G15", CultureInfo.InvariantCulture);
        _distanceText.Colour = _distanceText.Colour.Fade(Faint);
    }

    public void OnTriggerEnter(Collider other)
    {
        // One titan may touch with several colliders; only the first touch counts.
        if (_enabled || _levelVisuals == null || other.Object.Tag != TITAN) return;
        _enabled = true;
        // Starts half a unit down, so that the jump to zero rises out of the ground.
        _model.LocalPosition = new(0, -Depth, 0);
        _renderer.Object.SetActive(true);
        _distanceText.TweenColour(Rgba.White, Seconds);
        _model.TweenLocalJump(Vector3.Zero, HopHeight, Seconds);
        _levelVisuals.PlayRewardRoadSound();
        _levelVisuals.SetLastPieceReached(this, _multiplier);
    }

    protected override void OnStarted()
    {
        // A piece that was touched before it started stays visible.
        if (!_enabled) _renderer.Object.SetActive(false);
    }
}
