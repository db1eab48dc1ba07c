using Quandrel.Runtime;

/// <summary>A figure of a palette with its prop and its hand item. It follows a point and is animated by name.</summary>
public sealed partial class CharacterVisuals : Component
{
    private sealed class Notices : IWorldSystem
    {
        public Action? CharacterUpdated;

        public void Attach(World world) { }
    }

    public Animator? animator;
    public Transform? trackingPoint, previousTrackingPoint;
    public Transform? propSlot;
    public SceneObject? character, prop;
    public required Transform characterSlot;
    public required CharacterPallette pallette;

    /// <summary>-1 for none.</summary>
    public int propIndex = -1;
    public int characterIndex;
    public SceneObject? dustEffect;
    public Particles? particleSplashChute, particleBubbles, particleSwim, particleBoost;

    /// <summary>Some figure of this world was given a new look.</summary>
    public static event Action? CharacterUpdated
    {
        add => World.Current.Get<Notices>().CharacterUpdated += value;
        remove => World.Current.Get<Notices>().CharacterUpdated -= value;
    }

    public void SetCharacter(int index)
    {
        if (animator != null) animator.Object.DestroyNow();
        if (character != null) character.DestroyNow();
        var chosen = pallette.Characters[index];
        character = chosen.model.Create(characterSlot.Object);
        animator = character.GetInChildren<Animator>(includeInactive: true) ??
            throw new InvalidOperationException($"The figure \"{character.Name}\" has no animator.");
        propSlot = animator.Object.FindDeep("Prop Slot")?.Transform;
        SetProp(propIndex);

        if (pallette.RightHandItems.Length > 0 && animator.Object.FindDeep("Slot.R") is { } hand)
        {
            var item = pallette.RightHandItems[0].Create(hand);
            if (chosen.rightHandItemScale != 0) item.Transform.LocalScale = new(chosen.rightHandItemScale);
        }

        World.Current.Get<Notices>().CharacterUpdated?.Invoke();
    }

    public void SetNextCharacter()
    {
        characterIndex = (characterIndex + 1) % pallette.Characters.Length;
        SetCharacter(characterIndex);
    }

    /// <summary>Draws from the given one up to, but without, another; 0 or too much for that one means all.</summary>
    public void SetRandomCharacter(int min, int max)
    {
        int count = pallette.Characters.Length;
        SetCharacter(Dice.Range(min, max == 0 || max > count ? count : max));
    }

    /// <summary>It takes the place of the hat that came along from home.</summary>
    public void SetProp(int index)
    {
        for (int i = (propSlot?.Object.Children.Count ?? 0) - 1; i >= 0; i--) propSlot!.Object.Children[i].DestroyNow();
        propIndex = index;
        prop = index >= 0 && index < pallette.PropsPlain.Length && propSlot is { } slot ? pallette.PropsPlain[index].Create(slot.Object) : null;
    }

    /// <summary>After the last prop comes none.</summary>
    public void SetNextProp() => SetProp(propIndex + 1 >= pallette.Props.Length ? -1 : propIndex + 1);

    public void SetRandomProp() => SetProp(Dice.Range(0, Math.Max(pallette.PropsPlain.Length - 1, 0)));

    public void SetTrackingPoint(Transform point)
    {
        if (trackingPoint is not null) previousTrackingPoint = trackingPoint;
        trackingPoint = point;
        Snap();
    }

    public void SetPreviousTrackingPoint()
    {
        trackingPoint = previousTrackingPoint;
        Snap();
    }

    public void RemoveRighHandItem()
    {
        if (animator == null || animator.Object.FindDeep("Slot.R") is not { } hand) return;
        for (int i = hand.Children.Count - 1; i >= 0; i--) hand.Children[i].Destroy();
    }

    protected override void OnCreated()
    {
        propIndex = -1;
        SetCharacter(characterIndex);
    }

    /// <summary>Late, when the point has taken its place in this frame.</summary>
    protected override void OnLateUpdate() => Follow();

    private void Snap()
    {
        Follow();
        if (dustEffect == null) return;
        dustEffect.SetActive(false);
        dustEffect.SetActive(true);
    }

    private void Follow()
    {
        if (trackingPoint is not { } point || point.Object == null) return;
        Transform.Position = point.Position;
        Transform.Rotation = point.Rotation;
        Transform.LocalScale = point.LocalScale;
    }
}
