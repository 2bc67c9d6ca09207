namespace Pellomar.Game.Older;

/// <summary>Shows one of several backgrounds in its image. All instances share the choice, in every scene.</summary>
public sealed class ChangeFond(IReadOnlyList<string> SpritesFond) : Component<Image>
{
    public static int DecorEnCour { get; internal set; }

    public void ChangeArene()
    {
        DecorEnCour = (DecorEnCour + 1) % SpritesFond.Count;
        Show();
    }

    protected override void OnStart() => Show();

    private void Show() => Owner.Source = SpritesFond[DecorEnCour % SpritesFond.Count];
}
