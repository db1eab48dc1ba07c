namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>
/// Takes away, wholly and at once, what hides somebody who has to be seen: half there, it would lie over him like a ghost. It waits a moment
/// before it comes back, or it would flicker while he walks along its edge.
/// </summary>
/// <param name="left">How much of it stays to be seen: of what still bars the way, something must.</param>
public sealed class Vanishing(float left = 0)
{
    private const float Stay = .3f;

    private readonly Dictionary<MeshRenderer, float> until = [];
    private readonly List<MeshRenderer> back = [], looks = [];

    /// <summary>To be said again as long as it hides him.</summary>
    public void Hide(MeshRenderer look)
    {
        if (!until.ContainsKey(look)) Show(look, false);
        until[look] = Clock.Time + Stay;
    }

    /// <inheritdoc cref="Hide(MeshRenderer)"/>
    public void Hide(List<MeshRenderer> parts)
    {
        foreach (var part in parts) Hide(part);
    }

    /// <summary>All of it: of an animal, no eyes stay in the air.</summary>
    public void Hide(SceneObject thing)
    {
        looks.Clear();
        thing.GetAllInChildren(looks);
        Hide(looks);
    }

    public bool IsGone(MeshRenderer look) => until.ContainsKey(look);

    /// <summary>Once a frame, when all has been said.</summary>
    public void Update()
    {
        foreach (var (look, end) in until)
            if (Clock.Time >= end) back.Add(look);

        foreach (var look in back)
        {
            Show(look, true);
            until.Remove(look);
        }

        back.Clear();
    }

    public void ShowAll()
    {
        foreach (var look in until.Keys) Show(look, true);
        until.Clear();
    }

    private void Show(MeshRenderer look, bool isShown)
    {
        if (look == null) return;
        look.Opacity = isShown ? 1 : left;
        if (look.Object != null && look.Object.Get<ContactShade>() is { } shade) shade.Enabled = isShown || left > 0;
    }
}
