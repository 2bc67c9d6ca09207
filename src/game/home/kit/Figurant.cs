using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

/// <summary>A fighter between two matches: it breathes, and shows its blow now and then, and whenever it is touched.</summary>
public sealed class Figurant : Comedien
{
    public Figurant(int num, float taille, bool versLaGauche) : base(num, taille, versLaGauche, Attendre, Frappe) => Add(new Humeur());

    /// <summary>The parts that one is made of, to be read ahead.</summary>
    public static IEnumerable<string> Images(int num) => Marionnette.Images(HelperImagesFruits.GetSpriteCarteFruit(num));

    public void Frapper() => Get<Humeur>()!.Frapper();

    private static Clip Frappe(Apparence apparence)
    {
        var frappe = Gestuelle.Frappe(apparence.Coup).As(Gestes.Frappe, 0.7f, Gestes.Repos);
        if (Gestuelle.PendantLaFrappe(apparence.Carrure) is { } ailes) frappe.Add(ailes);
        return frappe;
    }

    private sealed class Humeur : Component
    {
        private float envie = Whim.Between(1.5f, 12);

        protected override void OnUpdate()
        {
            if ((envie -= Time.Delta) < 0) Frapper();
        }

        protected override void OnPointerDown()
        {
            SoundManager.CallSound(_IDSon.Pouf2, 0.6f);
            Frapper();
        }

        public void Frapper()
        {
            envie = Whim.Between(5, 14);
            Get<Animator>()!.Play(Gestes.Frappe);
        }
    }
}
