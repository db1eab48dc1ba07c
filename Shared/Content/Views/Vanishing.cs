namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>
/// Lets what hides somebody who has to be seen grow pale, as a whole. It never goes where
/// somebody walks: who can't see it would still bump into it, or miss it.
/// It waits a moment before it comes back, or it would flicker while he walks along its edge.
/// </summary>
public sealed class Vanishing
{
    private const float Stay = .3f;

    private readonly Dictionary<MeshRenderer, float> until = [];
    private readonly List<MeshRenderer> back = [], looks = [];

    /// <summary>What is left of it.</summary>
    public float Pale { get; init; } = .35f;

    /// <summary>To be said again as long as it hides him.</summary>
    public void Hide(MeshRenderer look)
    {
        look.Opacity = Pale;
        until[look] = Clock.Time + Stay;
    }

    /// <inheritdoc cref="Hide(MeshRenderer)"/>
    public void Hide(List<MeshRenderer> parts)
    {
        foreach (var part in parts) Hide(part);
    }

    /// <summary>All of it: of an animal, not only the head.</summary>
    public void Hide(SceneObject thing)
    {
        looks.Clear();
        thing.GetAllInChildren(looks);
        Hide(looks);
    }

    /// <summary>Once a frame, when all has been said.</summary>
    public void Update()
    {
        foreach (var (look, end) in until)
            if (Clock.Time >= end) back.Add(look);

        foreach (var look in back)
        {
            Show(look);
            until.Remove(look);
        }

        back.Clear();
    }

    public void ShowAll()
    {
        foreach (var look in until.Keys) Show(look);
        until.Clear();
    }

    private static void Show(MeshRenderer look)
    {
        if (look != null) look.Opacity = 1;
    }
}
