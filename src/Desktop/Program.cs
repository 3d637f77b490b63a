System.Console.WriteLine("Ready by Friday");
