namespace Pellomar.Game.Hud;

/// <summary>The banners of both sides for fallen towers.</summary>
public sealed class AffichageResultat : Component
{
    private static AffichageResultat? instance;

    private readonly ResultatUI ResultatJ1 = new(j1: true);
    private readonly ResultatUI ResultatJ2 = new(j1: false);

    /// <param name="j1">The side that has won a star.</param>
    public static void AfficheResultat(bool j1) => (j1 ? instance?.ResultatJ1 : instance?.ResultatJ2)?.CallResultat();

    protected override void OnCreate()
    {
        instance = this;
        Owner.Add(ResultatJ1);
        Owner.Add(ResultatJ2);
    }

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
