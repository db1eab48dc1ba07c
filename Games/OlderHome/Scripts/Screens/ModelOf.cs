namespace Home;

using Quandrel.Runtime;

/// <summary>What a thing looks like, without what it does: for lists and rewards.</summary>
internal static class ModelOf
{
    public static SceneObject Template(Template template) => Thing(template.Create(new SceneObject("Stage")));

    /// <summary>Takes everything from a thing that stands nowhere yet but what is seen and what moves it.</summary>
    public static SceneObject Thing(SceneObject thing)
    {
        for (int i = thing.Components.Count - 1; i >= 0; i--)
            if (thing.Components[i] is not (Visible or AnimationPlayer) or ContactShade) thing.Components[i].Remove();
        foreach (var child in thing.Children) Thing(child);
        return thing;
    }
}
