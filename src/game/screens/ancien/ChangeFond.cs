namespace Pellomar.Game.Ancien;

/// <summary>Leafs through grounds on its image. All of them show the same one, in every scene.</summary>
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
