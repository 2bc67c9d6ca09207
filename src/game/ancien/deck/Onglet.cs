using Pellomar.Game.Home;

namespace Pellomar.Game.Ancien;

/// <summary>A tab of the older deck page: gold while it is the chosen one, which takes no clicks; else smaller.</summary>
public abstract class Onglet : Bouton
{
    private readonly float echelleAuRepos;

    protected Onglet(int id, string legende, float largeur, float echelleAuRepos, Action<int> OnSelectAction)
        : base(legende, Teinte.Violet, () => OnSelectAction(id), largeur, hauteur: 88)
    {
        ID = id;
        this.echelleAuRepos = echelleAuRepos;
    }

    public int ID { get; }

    public bool _selected { get; private set; }

    /// <summary>Moves the marker of a row of tabs.</summary>
    public static void Suivre(Element Selector, float x)
    {
        Selector.KillTweens();
        Selector.MoveXTo(x, 0.35f, Ease.OutBackBy(0.7f));
    }

    public virtual void Choisir(bool oui)
    {
        _selected = IsOutOfReach = oui;
        Teinte = oui ? Teinte.Or : Teinte.Violet;
        Clic.ChangeScale(oui ? 1 : echelleAuRepos);
    }
}

public sealed class OngletDeckJoueur(int id, Action<int> auChoix) : Onglet(id, Typo.Nombre(id), largeur: 108, echelleAuRepos: 0.85f, auChoix);

/// <summary>With a count, which it shows while another is chosen.</summary>
public sealed class OngletFruitChampi : Onglet
{
    private readonly Pastille notif;
    private int _nbNotif;

    public OngletFruitChampi(int id, string legende, Action<int> auChoix) : base(id, legende, largeur: 440, echelleAuRepos: 0.9f, auChoix) =>
        notif = Pastille.Sur(this);

    public override void Choisir(bool oui)
    {
        base.Choisir(oui);
        SetNotif(_nbNotif);
    }

    public void SetNotif(int nb)
    {
        var nouvelle = !notif.Active || nb > _nbNotif;
        _nbNotif = nb;
        notif.Nombre = _selected || nb <= 0 ? -1 : nb;
        if (!notif.Active || !nouvelle) return;

        notif.CompleteTweens();
        notif.Scale = new(1.25f);
        notif.ScaleTo(1, 0.15f, Ease.InBack);
        notif.MoveYTo(notif.Y + 0.07f * Theme.UniteMonde, 0.06f, Ease.OutBack).Loop(2, backAndForth: true);
    }
}
