namespace Quandrel.Runtime;

/// <summary>
/// A place for live 3D objects between flat elements. Whatever stands on a canvas with a plain <see cref="Transform"/> is drawn as
/// a model, in its turn; this holds one, at a size that suits the canvas.
/// </summary>
public sealed class ModelView : Component
{
    /// <summary>The layer of everything that screens show.</summary>
    public const int UiLayer = 5;

    private SceneObject? stage;

    /// <summary>Canvas units per unit of the model.</summary>
    public float Scale { get; set; } = 150;

    public System.Numerics.Vector3 Angles { get; set; }

    /// <summary>The object that carries the models, in the middle of the element.</summary>
    public SceneObject Stage
    {
        get
        {
            if (stage != null) return stage;
            stage = new SceneObject("Stage", angles: Angles, scale: Scale, layer: UiLayer);
            Object.Add(stage);
            return stage;
        }
    }

    /// <summary>Puts a model in place of the one before.</summary>
    public void Show(SceneObject model)
    {
        Clear();
        model.SetLayer(UiLayer);
        model.SetParent(Stage, keepWorld: false);
    }

    public void Clear()
    {
        if (stage == null) return;
        for (int i = stage.Children.Count - 1; i >= 0; i--) stage.Children[i].Destroy();     // outside of a scene they are gone at once
    }
}
