/*
 * Animates a boost from a single switch: OnBoostChanged runs when the visibility of the boost
 * timer changes, and passes the new state to material and camera, and at the start to the rings.
 * The hard segments share one material, so a single colour tween repaints them all. Every
 * animation stops its predecessor first, as a boost may begin or end while one is still running.
 */
namespace Quandrel.PileDelve;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What a boost looks like: hard segments take the soft colour, the view widens, a wave runs down the rings.</summary>
public sealed partial class PileDelveEngine
{
    private const float DARKENING_MULTIPLIER = 1, FLASH_DURATION = 0.15f;
    private const float ColourPause = 0.1f + 2 * FLASH_DURATION;
    private const int WaveRings = 35, Warnings = 3;
    private const float WaveStep = 0.1f, FirstPunch = 0.4f, PunchLoss = 0.01f;

    private static readonly ValueKind<float> Number = ValueKind.Number;

    /// <summary>Seconds before the end of a boost in which the hard segments flash.</summary>
    public float _warningTime = 0.5f;

    /// <summary>What all hard segments share.</summary>
    public required Material _hardMaterial;

    public required Rgba _hardSegmentColor;
    public required OutputCamera _camera;
    public float _defaultFov = 60, _boostFov = 65;

    private readonly List<Ring> _wave = [];
    private Rgba _darkenedSegmentColor;
    private Tween? _segmentTween, _segmentColorTween;

    private void OnBoostChanged(bool isActive)
    {
        ChangeMaterial(isActive);
        AnimateCamera(isActive);
        if (isActive) AnimateSegments();
    }

    private void ChangeMaterial(bool isActive)
    {
        // A tween left running would go on writing to the shared material and undo the colour set
        // below.
        _segmentTween?.Kill();
        _segmentColorTween?.Kill();
        if (!isActive)
        {
            _hardMaterial.Colour = _hardSegmentColor;
            return;
        }

        // The parts add up to the boost time less 0.1 seconds. With a boost of 3 and a warning of
        // 0.5: 0.15 + 0.15 + 2.1 + 0.5 = 2.9. The boost must outlast ColourPause plus the warning,
        // 0.9 here, or the third duration turns negative.
        _segmentColorTween = Tweens.Sequence()
            .Append(_hardMaterial.TweenColour(Rgba.White, FLASH_DURATION))
            .Append(_hardMaterial.TweenColour(_darkenedSegmentColor, FLASH_DURATION))
            .Append(_hardMaterial.TweenColour(_hardSegmentColor, _ball._boostTime - ColourPause - _warningTime))
            .Append(_hardMaterial.TweenColour(_darkenedSegmentColor, _warningTime / Warnings).Loops(Warnings).Ease(Ease.OutQuad))
            .For(this);
    }

    private void AnimateCamera(bool isActive)
    {
        _camera.KillTweens();
        _camera.Tween(Number, static c => c.FieldOfView, static (c, v) => c.FieldOfView = v, isActive ? _boostFov : _defaultFov,
            isActive ? 0.5f : 0.75f)
            .Ease(Ease.InOutQuad);
    }

    private void AnimateSegments()
    {
        ShortenList();
        for (int i = 0; i < _wave.Count; i++)
        {
            var ring = _wave[i].Transform;
            ring.KillTweens();
            // A punch cut short leaves the ring at an odd size, so the next one starts from full
            // scale.
            ring.LocalScale = Vector3.One;
            // Ring 0 swells by 0.4 at once, ring 34 by 0.06 after 3.4 seconds.
            var by = new Vector3(MathF.Max(FirstPunch - PunchLoss * i, 0));
            _segmentTween = ring.TweenPunchScale(by, 0.3f, 1, 0.5f).Ease(Ease.OutBack).Delay(i * WaveStep);
        }
    }

    /// <summary>The live rings below the first broken one: what hangs above it is out of sight.</summary>
    private void ShortenList()
    {
        // With no broken ring yet the list stays empty and no wave runs.
        _wave.Clear();
        bool isBelow = false;
        foreach (var ring in _stack.Rings)
        {
            if (ring.Dead) isBelow = true;
            else if (isBelow && _wave.Count < WaveRings) _wave.Add(ring);
        }
    }

    /// <summary>The same hue, opaque, with a share of its brightness.</summary>
    private static Rgba DarkenColor(Rgba colour)
    {
        // Black has no brightness to divide by and is returned early. Otherwise, with a multiplier
        // of 1, the share is 1/255 and the colour keeps its brightness; 0.5 would halve it.
        float brightest = MathF.Max(colour.R, MathF.Max(colour.G, colour.B)) / 255;
        if (brightest == 0) return colour with { A = 255 };
        float share = Math.Clamp(brightest * DARKENING_MULTIPLIER, 0, 1) / brightest / 255;
        return Rgba.FromFloats(colour.R * share, colour.G * share, colour.B * share);
    }
}
