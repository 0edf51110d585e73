namespace EmberAndOath.Client;

public static class Program
{
    public static void Main(string[] args) => Desktop.Run(
        new WindowSettings { Title = "Ember & Oath", Offscreen = args.Contains("--offscreen") },
        () => Scenes.Load("Start", scene => scene.Root.AddChild(new Canvas("Start"))));
}
