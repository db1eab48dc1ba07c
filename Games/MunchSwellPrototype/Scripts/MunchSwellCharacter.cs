/*
 * Decides what becomes of food at the mouth and keeps the eater's size. Touch refuses a thing or
 * passes it to Swallow or SuckIn; both mark it as eaten at once, but it counts only when their
 * tweens end in RegisterMeal, which adds its value, calls LevelUp if the threshold is reached, and
 * raises Ate. LevelUp enlarges head, reach, capacity and speed together. The capacity is 0 until
 * OnStarted has set it.
 */
namespace Quandrel.MunchSwell;

using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// Swallows whatever is no larger than it can take, and grows by it: each size more makes it larger, faster, hungrier, and the camera draws
/// back. A whirlwind sucks things in and keeps them spinning for a while.
/// </summary>
public sealed partial class MunchSwellCharacter : Component
{
    /// <summary>
    /// Shown turns values into the numbers on the screen. Dust lifts a sum such as 1.9999999 over
    /// the edge before Reached floors it, so that it reads 20 and not 19.
    /// </summary>
    private const float Shown = 10, Dust = .01f, BiteSeconds = .2f, TextRise = 60, TextSeconds = 1.1f, TextStays = .4f, GrowSeconds = .5f,
        DrawBackSeconds = .5f;

    /// <summary>Eaten for the next size, and by how much more each time.</summary>
    public float _growTheshold = 10, _growThresholdMultiplier = 1.5f;
    public float _growMultiplier = 1.5f, _startScale = 1;
    /// <summary>
    /// The capacity grows by a tenth of itself with each level: .3, .33, .363.
    /// </summary>
    public float _eatCapacityBaseValue = .3f, _eatCapacityLevelMultiplier = .1f;
    public float _eatColliderSizeMultiplier = .5f, _zoomMultiplier = .1f, _moveSpeedMultiplier = 1;

    public required Transform _eatPoint;
    public required OutlineChecker _outlineChecker;

    /// <summary>What grows.</summary>
    public required Transform _head;
    public Animator? _animator;
    public required Template _eatEffect, _scaleUpEffect;
    public required VirtualCamera _camera;
    public required PlayerController _playerController;
    public required CapsuleCollider _eatCollider;

    public required SliderBar _levelSlider;
    public required Label _levelText, _levelProgressText;

    /// <summary>Something with a text, and where it appears.</summary>
    public required Template _eatenSizeTextTemplate;
    public required SceneObject _eatenTextParent;
    public required Template _sizeUpNotification;
    public required SceneObject _sizeUpParent;
    public required SoundSource _eatSound, _growSound;

    /// <summary>Its shadows reach farther with every size.</summary>
    public Mood? _air;
    public float _startShadowDistance = 5, _shadowDistanceIncrease = 10;

    /// <summary>
    /// The camera's offset at the start, of which each drawing back adds a part.
    /// </summary>
    private Vector3 _zoomIncrease;
    private float _eatcapactiy, _eatAmount;
    private int _level = 1;

    public float EatCapacity => _eatcapactiy;
    public float GrowthTheshold => _growTheshold;
    public int Level => _level;

    /// <summary>
    /// The head has this scale only at the start. LevelUp adds to it step by step, so at level 3
    /// the head is at 1 + 1.5 * (2 + 3) = 8.5, while this gives 5.5.
    /// </summary>
    public Vector3 CurrentScale => new(_startScale + (_level == 1 ? 0 : _growMultiplier * _level));

    /// <summary>Has swallowed something, which is worth so much.</summary>
    public event Action<float>? Ate;

    /// <summary>Has touched something that is too large.</summary>
    public event Action<Eatable>? Refused;

    public event Action? Grew;

    /// <summary>Something is at its mouth.</summary>
    public void Touch(Eatable food)
    {
        bool fits = food.GrowthValue <= _eatcapactiy;
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"{(fits ? "Eating " : "Can't eat ")}{food.Object.Name} of value: {food.GrowthValue} Player capazity: {_eatcapactiy}"));
        if (!fits) Refused?.Invoke(food);
        else if (_isTornado) SuckIn(food);
        else Swallow(food);
    }

    public void UpdateUI()
    {
        _levelSlider.Value = _eatAmount / _growTheshold;
        _levelText.Text = "LV." + _level.ToString(CultureInfo.InvariantCulture);
        _levelProgressText.Text = Reached(_eatAmount) + "/" + Amount(_growTheshold);
    }

    public void LevelUp()
    {
        _level++;
        _head.CompleteTweens();     // or a second size within the first one's bounce would be lost in part
        _head.TweenScale(_head.LocalScale + new Vector3(_growMultiplier * _level), GrowSeconds).Ease(Ease.OutBounce);
        _eatCollider.Radius += _eatCollider.Radius * _eatColliderSizeMultiplier;
        _growTheshold *= _growThresholdMultiplier;
        _eatcapactiy += _eatcapactiy * _eatCapacityLevelMultiplier;
        // Has to follow the new capacity: food already in reach is judged again by it, and lights
        // up without anybody moving.
        _outlineChecker.UpdateOutline();
        DrawBack();
        _playerController.moveSpeed += _playerController.moveSpeed * _moveSpeedMultiplier;
        // Off and on again, so that what already touches the mouth enters it anew; something
        // refused a moment ago may fit now.
        _eatCollider.Enabled = false;
        _eatCollider.Enabled = true;
        if (_air != null) _air.ShadowReach += _shadowDistanceIncrease;
        // Within a meal this comes before UpdateUI and Ate, so listeners find the new level but
        // the old texts.
        Grew?.Invoke();
        _sizeUpNotification.Create(_sizeUpParent).SetActive(true);
        _scaleUpEffect.Create(_head.Object).Transform.LocalScale = Vector3.One;
        _growSound.Play();
    }

    protected override void OnStarted()
    {
        _head.LocalScale = CurrentScale;
        _zoomIncrease = _camera.FollowOffset;
        UpdateUI();
        _eatcapactiy = _eatCapacityBaseValue;
        if (_air != null) _air.ShadowReach = _startShadowDistance;
        if (_isTornado) Spin();
    }

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.F)) LevelUp();
    }

    /// <summary>Only what is whole, or the bar would look full before it is.</summary>
    private static string Reached(float value) => MathF.Floor(value * Shown + Dust).ToString("0", CultureInfo.InvariantCulture);

    /// <summary>
    /// Rounds where Reached floors: a meal of .28 shows as 3.
    /// </summary>
    private static string Amount(float value) => (value * Shown).ToString("0", CultureInfo.InvariantCulture);

    private void Swallow(Eatable food)
    {
        // First of all, as it switches the collider off and ends an animal's flight; otherwise the
        // thing could be touched twice or run off during the bite.
        food.Eat();
        food.Object.SetParent(_eatPoint.Object);
        if (_animator != null) _animator.Trigger("Eat");
        _eatEffect.Create(_eatPoint.Position, _eatPoint.Rotation).Transform.LocalScale = CurrentScale;
        ShowValue(food.GrowthValue);
        var bite = food.Transform;
        // Zero is the mouth itself, now that the food hangs below _eatPoint, and it stays so while
        // the eater walks on.
        Tweens.Sequence().Append(bite.TweenLocalMove(Vector3.Zero, BiteSeconds).Ease(Ease.Linear))
            .Join(bite.TweenScale(0, BiteSeconds).Ease(Ease.InQuad))
            .Call(() => RegisterMeal(food)).For(bite);
        _eatSound.Play();
    }

    private void ShowValue(float value)
    {
        var shown = _eatenSizeTextTemplate.Create(_eatenTextParent);
        var text = shown.GetInChildren<Label>(includeInactive: true)!;
        text.Text = "+" + Amount(value);
        var place = (RectTransform)shown.Transform;
        place.TweenAnchoredY(place.AnchoredPosition.Y + TextRise, TextSeconds).Ease(Ease.Linear).OnComplete(shown.Destroy);
        // Waits .4 seconds and fades for the other .7, to end together with the rise.
        text.TweenFade(0, TextSeconds - TextStays).Ease(Ease.OutQuad).Delay(TextStays);
    }

    private void RegisterMeal(Eatable food)
    {
        float value = food.GrowthValue;
        food.Object.Destroy();
        _eatAmount += value;
        // One size at most for a meal; whatever is left over waits for the next one. The old
        // threshold must be taken off before LevelUp raises it.
        if (_eatAmount >= _growTheshold)
        {
            _eatAmount -= _growTheshold;
            LevelUp();
        }

        UpdateUI();
        Ate?.Invoke(value);
    }

    private void DrawBack()
    {
        // A zoom still under way is finished first, or the new one would start from a point
        // halfway and lose the rest.
        Tweens.Complete(_camera);
        // The step grows with the level: from (0, 10, -10), level 2 adds a tenth of that and level
        // 3 two tenths, which makes (0, 13, -13).
        var by = _zoomIncrease * (_zoomMultiplier * (_level - 1));
        _camera.TweenFollowOffset(_camera.FollowOffset + by with { X = 0 }, DrawBackSeconds);
    }
}
