namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>What the world shows at this moment: its camera, mood and bend, and everything visible. A window draws it, or nobody.</summary>
public sealed class Stage
{
    private readonly List<Visible> visible = [];
    private readonly List<Mood> moods = [];
    private Mood plainMood = new();
    private bool wasEmpty = true;

    public static Stage Current => World.Current.Get<Stage>();

    /// <summary>The output camera; the camera system writes it in every frame.</summary>
    public CameraPose Camera { get; set; } = CameraPose.Default;

    /// <summary>What the camera follows or looks at, if anything: around it shadows are sharp.</summary>
    public Vector3? Focus { get; set; }

    public CurvedWorld Curve { get; set; }

    /// <summary>Nothing stands in the world, not even sky: screens, with the models in them, are all there is to see.</summary>
    public bool IsEmpty
    {
        get
        {
            for (int i = 0; i < visible.Count; i++)
                if (IsShown(visible[i])) return false;
            return true;
        }
    }

    /// <summary>The mood that was switched on last.</summary>
    public Mood Mood => moods.Count > 0 ? moods[^1] : plainMood;

    /// <summary>Where a point of the flat world appears, in pixels from the lower left; z = distance in front of the camera.</summary>
    public Vector3 ScreenPoint(Vector3 point) => Camera.ToScreen(point, GameView.Size);

    /// <summary>Where a point appears in the bent world: for labels over drawn things.</summary>
    public Vector3 CurvedScreenPoint(Vector3 point) => Camera.ToScreen(Curve.Bend(point), GameView.Size);

    public Ray ScreenRay(Vector2 pixel) => Camera.ToRay(pixel, GameView.Size);

    /// <summary>Fills a list with all that the camera may see, together with what throws a shadow into the picture.</summary>
    public void Gather(DrawList list)
    {
        bool isEmpty = IsEmpty;
        if (isEmpty && !wasEmpty) plainMood = new();        // the next scene starts in fresh light
        wasEmpty = isEmpty;
        var toSun = isEmpty ? Vector3.UnitY : Mood.ToSun(Camera);
        list.Begin(Camera, GameView.Size + new Vector2(2 * GameView.Beside, 0), Curve, toSun * (-6 / MathF.Max(toSun.Y, .2f)));
        list.ShadowSquare = Mood.ShadowSquare(Camera, Focus);
        for (int i = 0; i < visible.Count; i++)
        {
            var item = visible[i];
            if (!IsShown(item)) continue;
            Draw(item, list);
            if (item.Slot < 0) i--;     // it failed, and another took its place
        }

        list.PanelShapes = list.PanelPainter.PaintPanels(list.Panels, Camera, GameView.Size, Curve);
    }

    /// <summary>Adds the visible things at and below an object, whatever their layer: models inside a canvas.</summary>
    public static void GatherBelow(SceneObject root, DrawList list)
    {
        if (!root.IsActive) return;
        for (int i = 0; i < root.Components.Count; i++)
            if (root.Components[i] is Visible { IsRunning: true } item) Draw(item, list);
        for (int i = 0; i < root.Children.Count; i++) GatherBelow(root.Children[i], list);
    }

    private bool IsShown(Visible item) => (Camera.Layers >> item.Object.Layer & 1) != 0;

    /// <summary>What cannot be drawn is reported once and switched off, so that the rest stays to be seen.</summary>
    private static void Draw(Visible item, DrawList list)
    {
        try { item.Draw(list); }
        catch (Exception error)
        {
            Log.Error(error, $"{item.GetType().Name} on \"{item.Object.Path}\", while it was drawn");
            item.Enabled = false;
        }
    }

    internal void Add(Visible item)
    {
        item.Slot = visible.Count;
        visible.Add(item);
    }

    internal void Remove(Visible item)
    {
        visible[^1].Slot = item.Slot;
        visible[item.Slot] = visible[^1];
        visible.RemoveAt(visible.Count - 1);
        item.Slot = -1;
    }

    internal void Push(Mood mood) => moods.Add(mood);

    internal void Drop(Mood mood) => moods.Remove(mood);
}
