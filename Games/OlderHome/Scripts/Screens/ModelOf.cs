namespace Home;

using Quandrel.Runtime;

/// <summary>What a thing looks like, without what it does: for lists and rewards.</summary>
internal static class ModelOf
{
    public static SceneObject Template(Template template, float size = 1)
    {
        var model = template.Create(new SceneObject("Stage"));
        model.Transform.LocalScale *= size;
        Strip(model);
        return model;
    }

    private static void Strip(SceneObject thing)
    {
        for (int i = thing.Components.Count - 1; i >= 0; i--)
            if (thing.Components[i] is not (Visible or AnimationPlayer) or ContactShade) thing.Components[i].Remove();
        foreach (var child in thing.Children) Strip(child);
    }
}
