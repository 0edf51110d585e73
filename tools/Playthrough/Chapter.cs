using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Playthrough;

/// <summary>
/// A part of the game as a player goes through it, from where the chapter before ended. Its steps wait for what they
/// need; a chapter that waits in vain has failed.
/// </summary>
public abstract class Chapter
{
    /// <summary>A sentence that is true when everything worked.</summary>
    public abstract string Title { get; }

    /// <summary>Seconds that a slow machine may take.</summary>
    public virtual float Patience => 120;

    public string PictureFolder { get; set; } = "";

    public abstract IEnumerator Play();

    /// <summary>Clicks a button by its text, as soon as it is there.</summary>
    protected static IEnumerator Press(LocKey text)
    {
        EmberButton? button = null;
        yield return Wait.Until(() => (button = FindButton(text)) != null);
        yield return Click(TestStage.MiddleOf(button!));
    }

    protected static IEnumerator Click(Vector2 position)
    {
        // What a hand does is seen by the next frame, and forgotten at the end of this one.
        foreach (Action<Input> gesture in (Action<Input>[])[hand => hand.MoveMouse(position), hand => hand.Press(MouseButton.LEFT), hand => hand.Release(MouseButton.LEFT)])
        {
            MainThread.Post(() => gesture(Pointers.Input));
            yield return null;
        }
    }

    /// <summary>Waits until a scene is there and its doors are open.</summary>
    protected static IEnumerator ArriveIn(string scene)
    {
        yield return Wait.Until(() => ChangeSceneController.Instance.MainScene == scene && Scenes.FindFirst<Doors>() == null);
    }

    /// <summary>Keeps the next frame as it is in the window.</summary>
    public IEnumerator TakePicture(string name)
    {
        SKImage? frame = null;
        Desktop.FrameDrawn = window => frame = window.Snapshot();
        Desktop.Window!.Exposed!();   // so that there is a next frame even if nothing moves
        yield return Wait.Until(() => frame != null);
        Desktop.FrameDrawn = null;

        using SKData data = frame!.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(PictureFolder);
        string file = Path.Combine(PictureFolder, name + ".png");
        File.WriteAllBytes(file, data.ToArray());
        Console.WriteLine($"  {file}");
    }

    private static EmberButton? FindButton(LocKey text)
    {
        string wanted = Localization.Prepare(Localization.LocalizeKey(text));
        return Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<EmberButton>())
            .FirstOrDefault(button => button.Text == wanted && Pointers.CanReach(button.SceneObject, TestStage.MiddleOf(button)));
    }
}
