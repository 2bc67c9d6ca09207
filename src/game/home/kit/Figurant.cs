using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

/// <summary>A fighter between two matches: it breathes, and shows its blow now and then, and whenever it is touched.</summary>
public sealed class Figurant : Comedien
{
    private static readonly Apparence champignon = new(Carrure.Enracine, Coup.Sort, Jus: default);

    public Figurant(int num, float taille, bool versLaGauche) : base(num, taille, versLaGauche, Attendre, Frappe) => Add(new Humeur());

    private Figurant(SceneObject champi, float taille) : base(champi, champignon, taille, versLaGauche: false, Attendre, Frappe) =>
        Add(new Humeur());

    /// <summary>It shows its blow only when it is told to.</summary>
    public bool Patient { get; set; }

    /// <summary>A mushroom, which moves like a fighter that is rooted and casts spells.</summary>
    public static Figurant Champi(int num, float taille) =>
        new(MonterUnChampi(HelperImagesChampis.GetSpriteCarteChampi(num)), taille);

    /// <summary>The parts that one is made of, to be read ahead.</summary>
    public static IEnumerable<string> Images(int num) => Marionnette.Images(HelperImagesFruits.GetSpriteCarteFruit(num));

    public void Frapper() => Get<Humeur>()!.Frapper();

    private static Clip Frappe(Apparence apparence)
    {
        var frappe = Gestuelle.Frappe(apparence.Coup).As(Gestes.Frappe, 0.7f, Gestes.Repos);
        if (Gestuelle.PendantLaFrappe(apparence.Carrure) is { } ailes) frappe.Add(ailes);
        return frappe;
    }

    private static SceneObject MonterUnChampi(string dessin)
    {
        var sol = Pictures.Get($"{dessin}#ombre").Area;
        var buste = new SceneObject("buste");
        var champi = new SceneObject("champi") { new SceneObject("tout") { buste } };
        foreach (var (ordre, nom) in Pictures.Parts(dessin).Index())
        {
            var partie = new Sprite($"{dessin}#{nom}", nom) { Order = ordre };
            partie.Position = new Vector2(partie.Picture.Pivot.X - sol.MidX, sol.MidY - partie.Picture.Pivot.Y) / 100;
            (nom == "ombre" ? champi : buste).Add(partie);
        }

        return champi;
    }

    private sealed class Humeur : Component<Figurant>
    {
        private float envie = VisualRandom.Between(1.5f, 12);

        protected override void OnUpdate()
        {
            if (!Owner.Patient && (envie -= Time.Delta) < 0) Frapper();
        }

        protected override void OnPointerDown()
        {
            SoundManager.CallSound(_IDSon.Pouf2, 0.6f);
            Frapper();
        }

        public void Frapper()
        {
            envie = VisualRandom.Between(5, 14);
            Get<Animator>()!.Play(Gestes.Frappe);
        }
    }
}
