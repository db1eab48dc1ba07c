namespace Quandrel.MunchSwell.Level.Player;

using System.Globalization;
using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Application.Utils;
using Quandrel.MunchSwell.Configs;
using Quandrel.Runtime;

/// <summary>The body that eats, with what is shown over it: the size level, the way to the next one, and what each bite was worth.</summary>
public sealed class MunchSwellPlayerVisual : Component
{
    private const string MAX = "Max";
    private const float PopSize = 0.1f, PopSeconds = 0.25f, RiseSeconds = 1, RefusalSeconds = 1.6f;
    private const int PopSwings = 10, MostRefusals = 4;

    public required Template<MunchSwellCharacterVisual> _characterVisualTemplate;
    public required SceneObject _playerUI;
    public required Body _rigidbody;
    public required Label _levelText, _experienceText;

    /// <summary>A text that rises and fades.</summary>
    public required Template _plusEffectText;
    public required Transform _plusEffectTextParent;
    public required SliderBar _experienceSlider;
    public required Template _levelUpPromt;

    /// <summary>What he says to food that is larger than himself.</summary>
    public required Template _refusalPrompt;

    /// <summary>What he says when he can grow no more: eating on still pays.</summary>
    public required Template _fullPrompt;
    public required Transform _levelUpPromtParent;
    public required Template EatEffect, LevelUpEffect, _upgradeEffect;

    private MunchSwellPlayerEngine _playerEngine = null!;
    private IMunchSwellLevelConfig _levelConfig = null!;
    private IMunchSwellConfig _config = null!;
    private IMunchSwellLevelState _levelState = null!;

    /// <summary>The model of the present skin.</summary>
    public MunchSwellCharacterVisual CharacterVisual { get; private set; } = null!;

    public Label LevelText => _levelText;
    public SliderBar ExperienceSlider => _experienceSlider;
    public Label ExperienceText => _experienceText;
    public Body RigidBody => _rigidbody;

    public void Initialize(
        MunchSwellPlayerEngine playerEngine, IMunchSwellLevelState levelState, IMunchSwellConfig config, IMunchSwellLevelConfig levelConfig,
        IHatsController hatsController)
    {
        (_playerEngine, _levelState, _config, _levelConfig) = (playerEngine, levelState, config, levelConfig);
        DisablePlayerUi();
        LoadSkin(_characterVisualTemplate, hatsController);
    }

    /// <summary>Puts another model in the place of the present one, which hands over what it has in its mouth.</summary>
    public void LoadSkin(Template<MunchSwellCharacterVisual> template, IHatsController hatsController)
    {
        var last = CharacterVisual;
        CharacterVisual = template.Create();
        CharacterVisual.PlaceAt(last == null ? _levelConfig.StartPosition : Transform.Position);
        hatsController.AttachCurrentHatToObject(CharacterVisual.HatParent, CharacterVisual.DestroyToken).Forget();
        if (last == null) return;
        CharacterVisual._rotatedTransform.Rotation = last._rotatedTransform.Rotation;
        foreach (var bite in last.EatPoint.Object.Children.ToArray()) bite.SetParent(CharacterVisual.EatPoint.Object);
        last.Object.Destroy();
    }

    public void StartEatAnimation()
    {
        CharacterVisual.Eat();
        EatEffect.Create(CharacterVisual.EatPoint.Position, CharacterVisual.EatPoint.Rotation, Object);
    }

    /// <param name="skipEffect">So small that nobody would read what it was worth.</param>
    public void EdibleEaten(float size, bool skipEffect)
    {
        if (!skipEffect)
            PlusExperienceEffect(MunchSwellExperienceHelper.GetExperienceForItem(
                _config, _levelConfig, _levelState.PlayerExpLevel.Value, _levelState.PlayerSizeLevel.Value, _levelState.SizeBonus.Value, size));
        _playerEngine.EdibleEaten(size);
    }

    public void PlusExperienceEffect(float amount)
    {
        var pop = _plusEffectText.Create(_plusEffectTextParent.Object);
        var text = pop.GetInChildren<Label>(includeInactive: true)!;
        text.Text = "+" + (MathF.Ceiling(amount * 10) / 10).ToString("0.0", CultureInfo.InvariantCulture);
        pop.Transform.TweenPunchScale(new Vector3(PopSize), PopSeconds, PopSwings, 1);
        pop.Transform.TweenLocalMoveBy(Vector3.UnitY, RiseSeconds).Ease(Ease.Linear).OnComplete(pop.Destroy);
        text.TweenFade(0, RiseSeconds).Ease(Ease.OutSine);
    }

    /// <summary>After the creature has grown the way begins anew, whatever it had left over.</summary>
    public void ShowExperience(float experience)
    {
        int requirement = _levelState.PlayerExperienceRequirement.Value;
        bool isGrownUp = requirement == int.MaxValue;
        _experienceText.Text = isGrownUp ? MAX : ((int)experience).ToInvariantString() + "/" + requirement.ToInvariantString();
        _experienceSlider.Value = isGrownUp ? 1 : experience / requirement;
    }

    public void EnablePlayerUI() => _playerUI.SetActive(true);

    public void DisablePlayerUi() => _playerUI.SetActive(false);

    public void LevelUpUIPrompt()
    {
        LevelUpEffect.Create(Object);
        bool isGrownUp = _levelState.PlayerExperienceRequirement.Value == int.MaxValue && !_levelConfig.DisableBoss;
        (isGrownUp ? _fullPrompt : _levelUpPromt).Create(_levelUpPromtParent.Object);
    }

    /// <summary>Something is too large for him: he says so now and then, until everybody knows.</summary>
    public void Refuse()
    {
        var told = World.Current.Get<Refusals>();
        if (told.Count >= MostRefusals || Clock.Time - told.LastAt < RefusalSeconds) return;
        told.Count++;
        told.LastAt = Clock.Time;
        _refusalPrompt.Create(_levelUpPromtParent.Object);
    }

    /// <summary>A stat was raised on the menu.</summary>
    public void UpgradeEffect() => _upgradeEffect.Create(Object);

    /// <summary>One to a world: nobody has to be told in every level.</summary>
    private sealed class Refusals
    {
        public int Count;
        public float LastAt = float.NegativeInfinity;
    }
}
