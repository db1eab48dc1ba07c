namespace Quandrel.VillageFuse;

using Quandrel.Runtime;

/// <summary>Somebody who sits on the board, talks, and waits for a home: for a piece of land to rise, or for a kind of house.</summary>
public sealed class VillageFuseCharacter : Component
{
    private const float SCALE_DOWN_DELAY = .2f, SCALE_DOWN_SECONDS = 1;

    /// <summary>The seat. Its ID names the villager.</summary>
    public VillageFuseBlock? MyBlock;
    public VirtualCamera? CloseUpCamera;

    /// <summary>What is said first when the land below rises.</summary>
    public string[] OnRevealDialogue = [];

    /// <summary>Nothing: this one does not talk.</summary>
    public string OnTapDialogue = "";
    public required Transform _speechBubbleAnchor;
    public required Animator _animator;

    /// <summary>The land on which the villager's home stands.</summary>
    public VillageFuseBlock? TargetBlock;

    /// <summary>The kind of house that the villager would like.</summary>
    public string TargetHouseID = "";
    public string[] TargetFulfilledDilogue = [];

    private VillageFuseSpeechBubble? _speechBubble;
    private VillageFuseEngine? _engine;

    /// <param name="setAsOnTapDialgue">Says the same when tapped from now on.</param>
    public void Say(string text, bool setAsOnTapDialgue = false)
    {
        if (_engine == null) return;
        if (_engine.TalkingCharacter != null && _engine.TalkingCharacter != this) _engine.TalkingCharacter.HideSpeechBubble();
        if (_speechBubble == null) _speechBubble = _engine.GameUI.CreateSpeechBubble(_speechBubbleAnchor);
        _speechBubble.SetText(text);
        _engine.TalkingCharacter = this;
        if (setAsOnTapDialgue) OnTapDialogue = text;
    }

    public void HideSpeechBubble()
    {
        if (_speechBubble != null) _speechBubble.Hide();
        if (_engine != null && _engine.TalkingCharacter == this) _engine.TalkingCharacter = null;
    }

    public void AnimationSwimming(bool enabled) => _animator.Set("Swimming", enabled);

    public void AnimationJump() => _animator.Trigger("Jump");

    public void AnimationShivering(bool enabled) => _animator.Set("Cold", enabled);

    public void AnimationHappyWave(bool enabled) => _animator.Set("HappyWave", enabled);

    public void AnimationLookAtCamera(bool enabled) => _animator.Set("LookAtCamera", enabled);

    /// <summary>Vanishes into a house.</summary>
    public void ScaleDown() => _animator.Transform.TweenScale(0, SCALE_DOWN_SECONDS).Delay(SCALE_DOWN_DELAY);

    protected override void OnEnabled()
    {
        _engine = Scenes.Find<VillageFuseEngine>(includeInactive: true);
        if (_engine != null) _engine.Characters.Add(this);
    }

    protected override void OnDisabled()
    {
        if (_engine != null) _engine.Characters.Remove(this);
    }

    protected override void OnDestroyed()
    {
        _animator.Transform.KillTweens();
        if (_speechBubble != null) _speechBubble.Object.Destroy();
    }
}
