namespace Pellomar.Game.Home;

/// <summary>
/// A window on something higher, pulled by the pointer or turned by the wheel. What is out of sight is not drawn. A sideways drag goes
/// on to the pages.
/// </summary>
public class Defilement : Element
{
    // Badges, sprigs and gauges reach beyond the rectangle of what carries them.
    private const float debord = 130;

    private Element? etat;

    /// <param name="contenu">A column or a grid, or an element with a height and children placed by hand.</param>
    public Defilement(Element contenu) : base("defilement")
    {
        Vue = new ScrollView(contenu) { WheelStep = Theme.PasDeLigne }.FillParent();
        Add(Vue);
        Add(new Veille());
    }

    public ScrollView Vue { get; }

    /// <summary>How far down it is, in pixels.</summary>
    public float Hauteur => Vue.Offset.Y;

    /// <summary>False holds it still: something in it is being dragged.</summary>
    public bool Libre
    {
        get => !Vue.IsLocked;
        set
        {
            Vue.Velocity = default;
            Vue.IsLocked = !value;
        }
    }

    /// <summary>Scrolls to this many pixels from the top, as near as its ends allow.</summary>
    public void Aller(float hauteur, float duree = 0)
    {
        var but = Math.Clamp(hauteur, 0, Vue.Range.Y);
        Vue.Velocity = default;
        Vue.Content.KillTweens();
        if (duree > 0) Vue.Content.MoveYTo(but, duree, Ease.OutQuart);
        else Vue.Offset = new(0, but);
    }

    public void AllerEnBas(float duree = 0) => Aller(float.MaxValue, duree);

    /// <summary>Shows the turning flower in place of the content.</summary>
    public void Attendre() => Remplacer(Etats.Attente());

    /// <summary>Shows the sleeping queen in place of the content.</summary>
    public void DireVide(string texte, bool surCreme = true) => Remplacer(Etats.Vide(texte, surCreme));

    public void MontrerContenu() => Remplacer(null);

    /// <summary>Called once a frame, after the content has moved.</summary>
    protected virtual void Suivre() =>
        Trier(Vue.Content, Vue.ToWorld(new Vector2(0, Vue.Rect.Top - debord)).Y, Vue.ToWorld(new Vector2(0, Vue.Rect.Bottom + debord)).Y);

    private static void Trier(SceneObject parent, float bas, float haut)
    {
        for (var i = 0; i < parent.Children.Count; i++)
        {
            if (parent.Children[i] is not Element { Active: true, Rect: var cadre } enfant) continue;

            // An element without a height only carries others: look at those.
            if (cadre.Height <= 0)
            {
                Trier(enfant, bas, haut);
                continue;
            }

            enfant.IsCulled = enfant.ToWorld(new Vector2(0, cadre.Top)).Y > haut || enfant.ToWorld(new Vector2(0, cadre.Bottom)).Y < bas;
            if (!enfant.IsCulled && enfant is Layout) Trier(enfant, bas, haut);
        }
    }

    private void Remplacer(Element? par)
    {
        etat?.DestroyNow();
        etat = par;
        Vue.Active = par is null;
        if (par is not null) Add(par);
    }

    private sealed class Veille : Component<Defilement>
    {
        protected override void OnLateUpdate() => Owner.Suivre();
    }
}
