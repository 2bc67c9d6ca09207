using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The card that waits for its place in the deck: at rest under the question, or under the pointer.</summary>
public sealed class CarteSelection : Element
{
    private readonly FaceDeCarte face = new();
    private readonly Label txtNom = Typo.Or(taille: Theme.TexteNom).Dans(360, 140).AGauche();
    private readonly Toucher bouton;

    public CarteSelection() : base("carte-a-placer")
    {
        Size = face.Size;
        this.Avec(face, txtNom.A(Align.Left, Width + Theme.GrandEcart));

        // Over the place of the deck that grows under it.
        Add(new SortGroup { Order = 10 });
        bouton = With(new Toucher());
    }

    /// <summary>Where it rests.</summary>
    public required Element NormalParent { get; init; }

    /// <summary>Where it is dragged.</summary>
    public required Element InDragParent { get; init; }

    public bool IsDragging { get; private set; }

    public Vector2 Repos
    {
        get;
        set
        {
            field = value;
            if (!IsDragging) Position = value;
        }
    }

    public void Init(int idCarte, bool isChampi) =>
        txtNom.Text = face.Montrer(ModelFruitsJoueur.GetCarteJoueur(idCarte, isChampi)!).Carte!.nom;

    public void StartDrag()
    {
        if (IsDragging) return;

        HomeDeckSprite.CarteSelectDrag();
        Tenir(true);
    }

    public void StopDrag()
    {
        if (!IsDragging) return;

        Tenir(false);
        this.MoveTo(Repos, 0.25f, Ease.OutCubic);
    }

    // While it is held the pointer goes through it, to the places of the deck.
    private void Tenir(bool tenue)
    {
        IsDragging = IsOutOfReach = tenue;
        txtNom.Active = !tenue;
        this.KillTweens();
        SetParent(tenue ? InDragParent : NormalParent);
        bouton.ChangeScale(tenue ? 1.15f : 1);
    }

    private sealed class Toucher : BoutonSpriteTuned
    {
        private CarteSelection Carte => (CarteSelection)Owner;

        protected override void OnPointerDown() => Carte.StartDrag();

        protected override void OnLateUpdate()
        {
            if (!Carte.IsDragging) return;

            Carte.Position = Carte.InDragParent.FromScreen(Input.Position);

            // Another window has taken the focus: the card was not dropped where it happens to be.
            if (Input.Pointer.Phase == PointerPhase.Cancelled) HomeDeckSprite.StopDragCarteSelect();
            else if (!Input.IsDown) HomeDeckSprite.CarteSelectUp();
        }
    }
}
