/*
 * Keeps the runner's looks in step with his score, colour and rage. SetColor and the two rage
 * methods share _color and _rageModeOn: the colour is remembered at all times but worn only
 * outside the rage, and the collisions read both fields. Size starts from the scale and collider
 * radius taken when he is created, so each change is reckoned from those and not from the size
 * before. Effects are made from templates on each occasion.
 */
namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>Size, colour, rage and all the small effects.</summary>
public sealed partial class TitanDashCharacterVisuals
{
    private const float PunchSeconds = 0.25f;

    private static readonly Vector3 GrowthPunch = new(0.12f);

    /// <summary>Wears the colour of all of his parts together.</summary>
    public required Coat _meshRenderer;
    public required Label _sizeLevelText;
    public required SceneObject _sizeLevelObject;
    public required Material _rageModeMaterial;

    /// <summary>By colour.</summary>
    public required IReadOnlyList<Material> _colorMaterials;
    public required Template[] _characterCollectedEffectTemplate, _colorGateEnteredEffectTemplate;

    public required Template _coinCollectedEffectTemplate, _sizePlusOneEffect, _sizeMinusOneEffect;
    public required Particles[] _rageModeParticles;

    /// <summary>Into rage and out of it, new shoes, a better kick.</summary>
    public required Template _rageModeTransitionEffectTemplate;
    public required SceneObject _shoeSlotRight, _shoeSlotLeft;

    /// <summary>
    /// _defaultScale is read once at creation and is the base for every later size and for the
    /// return to the start.
    /// </summary>
    private Vector3 _defaultScale, _targetScale;
    private float _defaultColliderRadius;
    private Tween<Vector3>? _scaleTween;
    private int _lastSizeScore;
    private Color _color;
    private bool _rageModeOn;

    /// <summary>A colour that comes during the rage shows when it is over.</summary>
    public void SetColor(Color color)
    {
        // Kept even when it is not worn, because UnsetRageModeVisuals reads it back to dress him
        // again.
        _color = color;
        if (!_rageModeOn) Wear(_colorMaterials[(int)color]);
    }

    public void OnPlayerSizeScoreChange(int sizeScore, float visualSizeMultiplier)
    {
        // Scores count from zero and the label from one, so score 4 reads "Lv. 5". With a
        // multiplier of 0.1 and a default scale of 1, the same score gives 1 + 0.4 = 1.4 on each
        // axis.
        _sizeLevelText.Text = "Lv. " + (sizeScore + 1).ToInvariantString();
        _targetScale = _defaultScale + new Vector3(sizeScore * visualSizeMultiplier);
        // Ends a punch that is still running before the new scale is set; otherwise it would go on
        // writing over it.
        _scaleTween?.Complete();
        Transform.LocalScale = _targetScale;
        // However large he looks, he touches one lane.
        _fightAnimator.GetMainCapsuleCollider.Radius = _defaultColliderRadius / _targetScale.Length();
        // Only growth gets the punch; an equal or lower score changes the size at once without it.
        if (sizeScore > _lastSizeScore) _scaleTween = Transform.TweenPunchScale(GrowthPunch, PunchSeconds, 1, 1);
        _lastSizeScore = sizeScore;
    }

    public void SetRageModeVisuals()
    {
        _rageModeOn = true;
        Wear(_rageModeMaterial);
        SetRageModeParticleEmission(true);
        SpawnCharacterEffect(_rageModeTransitionEffectTemplate);
    }

    public void UnsetRageModeVisuals()
    {
        // Has to be cleared before SetColor, which would otherwise take the rage to be still on
        // and leave its material on him.
        _rageModeOn = false;
        SetColor(_color);
        SetRageModeParticleEmission(false);
        SpawnCharacterEffect(_rageModeTransitionEffectTemplate);
    }

    public void PlayerLevelUpEffect() => SpawnCharacterEffect(_rageModeTransitionEffectTemplate);

    public void ShowShoes(bool isShown)
    {
        _shoeSlotRight.SetActive(isShown);
        _shoeSlotLeft.SetActive(isShown);
    }

    public void EnableLevelText() => _sizeLevelObject.SetActive(true);

    /// <summary>
    /// Used for fights, traps and death; the label stays hidden until a revival or a return to the
    /// start.
    /// </summary>
    public void DisableLevelText() => _sizeLevelObject.SetActive(false);

    private void SetRageModeParticleEmission(bool isEmitting)
    {
        foreach (var particles in _rageModeParticles) particles.IsEmitting = isEmitting;
    }

    /// <summary>
    /// Copies colour and cover onto the coat and leaves the material itself unchanged.
    /// </summary>
    private void Wear(Material material) => (_meshRenderer.Colour, _meshRenderer.Cover) = (material.Colour, material.Cover);

    private void SpawnCharacterEffect(Template effect) => effect.Create(Object).Add(new ParticleSystemDestroyer());

    /// <summary>
    /// Made where the gem was, not on the runner, so it is not tied to him as he runs on.
    /// </summary>
    private void SpawnCoinPickupEffect(CollectableVisual collectable) =>
        _coinCollectedEffectTemplate.Create(collectable.Transform.Position, Quaternion.Identity).Add(new ParticleSystemDestroyer());

    /// <summary>Beside the label, and with him from there.</summary>
    private void SpawnSizeEffect(Template effect) =>
        effect.Create(_sizeLevelObject.Transform.Position, Quaternion.Identity).SetParent(Object, keepWorld: true);
}
